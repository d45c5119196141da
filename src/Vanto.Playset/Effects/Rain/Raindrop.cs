using VantoPlayset.Core;
using VantoPlayset.Effects.Color;
using VantoUtils;

namespace VantoPlayset.Effects.Rain;

/// <summary>A small flying blob out of a pool: rain, a splash, paint or a crumb. Its owner steps it.</summary>
[Requires(typeof(Moveable))]
public sealed class Raindrop : Component, IComponentPoolElement, IMoveable, IStretchable
{
    /// <summary>The size below which a shrinking drop is gone.</summary>
    public const float SmallestScale = 0.01f;

    [Authored] internal Transform? m_ScaleTransform;
    [Authored] internal float m_SizeDeviation;
    [Authored] internal float m_StretchVelocity;

    private MaterialColorer? m_Colorer;
    private Moveable? m_Moveable;
    private Stretchable? m_Stretchable;
    private StretchSpring? m_StretchSpring;

    /// <summary>The pool that handed it out.</summary>
    public IComponentPool? Pool { get; set; }

    /// <summary>The updates since it was handed out.</summary>
    public int FrameCount { get; set; }

    public Moveable Moveable => this.Cached(ref m_Moveable) ?? throw new InvalidOperationException($"The drop {Transform} has no body.");

    public Stretchable? Stretchable => this.Cached(ref m_Stretchable);

    /// <summary>What makes it wobble in flight.</summary>
    public StretchSpring? StretchSpring => this.Cached(ref m_StretchSpring);

    /// <summary>What colours it.</summary>
    public MaterialColorer? Colorer => this.Cached(ref m_Colorer);

    /// <summary>What carries its size: the authored transform, or its own.</summary>
    public Transform ScaleTransform => m_ScaleTransform.OrNull() ?? Transform;

    /// <summary>Its size.</summary>
    public float Scale { get => ScaleTransform.LocalScale.Z; set => ScaleTransform.LocalScale = new(value); }

    /// <summary>Its rotation in the scene.</summary>
    public Quaternion Rotation { get => Transform.Rotation; set => Transform.Rotation = value; }

    /// <summary>Does one frame of flight, lower end first.</summary>
    public void UpdateRaindrop(Vector2 acceleration)
    {
        FrameCount++;
        Moveable.Velocity += acceleration;
        Moveable.ApplyVelocity();
        Rotation = Turns.AboutZ(Vectors.SignedAngle(-Vector2.UnitY, Moveable.Velocity));
        StretchSpring?.ApplySpring();
    }

    /// <summary>Goes back into its pool.</summary>
    public void Repool() => Pool.OrNull()?.Repool(this);

    public void OnDepool(IComponentPool pool)
    {
        (Pool, FrameCount) = (pool, 0);
        Scale = 1f - m_SizeDeviation * Dice.Value;
        Stretchable?.ScaleVelocity = m_StretchVelocity;
    }

    public void OnRepool(IComponentPool pool)
    {
        Moveable.LocalVelocity = Vector2.Zero;
        Stretchable?.DistanceVelocity = 0f;
    }
}
