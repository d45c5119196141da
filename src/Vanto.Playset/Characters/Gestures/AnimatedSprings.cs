using VantoPlayset.Core;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Lets a curve behaviour move where a spring rests, and puts that back when the state ends.</summary>
/// <typeparam name="TSpring">The kind of spring.</typeparam>
public abstract class AnimatedSpring<TSpring> : Component where TSpring : Component
{
    [Authored] internal CurveBehaviour? m_Curve;
    [Authored] internal TSpring? m_Target;
    [Authored] internal float m_Scale;
    [Authored] internal float m_Offset;

    // A driver ends its first state once before it begins it, when there is nothing to put back yet.
    private bool m_HasStartValue;

    /// <summary>The curve that is followed.</summary>
    public CurveBehaviour? Curve => m_Curve.OrNull();

    /// <summary>The spring that is moved.</summary>
    public TSpring? Target => m_Target.OrNull();

    /// <summary>The factor on the curve.</summary>
    public float Scale => m_Scale;

    /// <summary>What is added to the curve before that.</summary>
    public float Offset => m_Offset;

    private protected float StartValue { get; private set; }

    private protected abstract float Rest { get; set; }

    protected override void OnEnabled()
    {
        m_Curve?.DidActivate += Remember;
        m_Curve?.DidUpdate += Follow;
        m_Curve?.DidDeactivate += Restore;
    }

    protected override void OnDisabled()
    {
        m_Curve?.DidActivate -= Remember;
        m_Curve?.DidUpdate -= Follow;
        m_Curve?.DidDeactivate -= Restore;
    }

    private void Remember(CurveBehaviour curve) => (StartValue, m_HasStartValue) = (Rest, true);

    private void Follow(CurveBehaviour curve)
    {
        if (!m_HasStartValue) Remember(curve);
        Rest = m_Scale * (m_Offset + curve.Value);
    }

    private void Restore(CurveBehaviour curve)
    {
        if (m_HasStartValue) Rest = StartValue;
        m_HasStartValue = false;
    }
}

/// <summary>Animates the rest angle of a rotation spring.</summary>
public sealed class AnimatedRestAngle : AnimatedSpring<RotationSpring>
{
    /// <summary>The rest angle from before the state began.</summary>
    public float InitalRestAngle => StartValue;

    private protected override float Rest { get => Target?.RestAngle ?? 0f; set => Target?.RestAngle = value; }

    protected override void OnAuthored() => m_Scale = 15f;
}

/// <summary>Animates the rest offset of a stretch spring.</summary>
public sealed class AnimatedStretchOffset : AnimatedSpring<StretchSpring>
{
    /// <summary>The rest offset from before the state began.</summary>
    public float InitialRestOffset => StartValue;

    private protected override float Rest { get => Target?.RestOffset ?? 0f; set => Target?.RestOffset = value; }

    protected override void OnAuthored() => m_Scale = 0.1f;
}
