using VantoPlayset.Core;
using VantoPlayset.Effects.Bendy;
using VantoPlayset.Rigs;

namespace Nestwick.PendulumSwing;

/// <summary>A swing's rope as it is drawn: a light one bows against the swing, a loaded or held one is straight.</summary>
public sealed class PendulumSwingRopeView : Component
{
    [Authored] internal MoveableDock? m_MoveableDock;
    [Authored] internal float m_SlackBendRatio;
    [Authored] internal float m_MaxBendStep;
    [Authored] internal float m_SlackMass;
    [Authored] internal float m_TautMass;
    private BendyDock? m_BendyDock;
    private BendyMesh? m_BendyMesh;
    private Rotatable? m_Rotatable;

    /// <summary>The dock that the seat follows.</summary>
    public MoveableDock? MoveableDock => m_MoveableDock.OrNull();

    /// <summary>The share of the swing's angle that the rope bows by now.</summary>
    public float SmoothBendRatio { get; set; }

    /// <summary>A mass for content to note here; the bend goes by the model's.</summary>
    public float Mass { get; set; }

    /// <summary>Turns and bends the drawing so that it ends where the model does, and has the seat follow.</summary>
    public void UpdateView(PendulumSwingRopeModel model)
    {
        if (this.Cached(ref m_Rotatable) is not { } drawn) return;
        var bend = CalculateBendAngle(model);
        drawn.Transform.LocalScale = model.Rotatable.Transform.LocalScale;
        drawn.Degrees = bend + model.Rotatable.Degrees;
        if (drawn.Length is > 0f and var length) this.Cached(ref m_BendyMesh)?.BendAmount = bend / length;
        this.Cached(ref m_BendyDock)?.UpdateDock();
        MoveableDock?.UpdateDock();
    }

    /// <summary>Eases the bow one frame towards what the load asks for, and gives it in degrees.</summary>
    public float CalculateBendAngle(PendulumSwingRopeModel model)
    {
        var goal = m_SlackBendRatio * (1f - (model.IsForcedTaut ? 1f : CalculateTensionFactor(model)));
        SmoothBendRatio += Maths.Clamp(goal - SmoothBendRatio, -m_MaxBendStep, m_MaxBendStep);
        return -SmoothBendRatio * model.Rotatable.Degrees;
    }

    /// <summary>How taut the load makes the rope, from 0 to 1.</summary>
    public float CalculateTensionFactor(PendulumSwingRopeModel model) => Maths.InverseLerp(m_SlackMass, m_TautMass, model.Rotatable.Mass);

    protected override void OnFirstFrame() => SmoothBendRatio = m_SlackBendRatio;
}
