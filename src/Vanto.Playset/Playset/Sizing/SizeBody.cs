namespace VantoPlayset.Core;

/// <summary>An object's scale as a body with a mass, which pushes along its up axis make grow. Its owner steps it.</summary>
public abstract class SizeBody : Component, IForceable, IMass
{
    [Authored] internal float m_Mass;

    public float Mass { get => m_Mass; set => m_Mass = MathF.Max(SpringMaths.LeastMass, value); }

    /// <summary>The change of the scale per frame.</summary>
    public float ScaleVelocity { get; set; }

    /// <summary>The same in scene units; a body without a size ignores writes.</summary>
    public float DistanceVelocity
    {
        get => Size * ScaleVelocity;
        set
        {
            if (Size != 0f) ScaleVelocity = value / Size;
        }
    }

    /// <summary>The position in the scene.</summary>
    public Vector2 Position => Transform.XY;

    /// <summary>The length in scene units at scale 1.</summary>
    internal abstract float Size { get; }

    internal abstract Vector2 Axis { get; }

    internal float Factor
    {
        get => Transform.LocalScale.Y;
        set
        {
            if (value != 0f) Resize(value);
        }
    }

    internal float Distance
    {
        get => Size * (Factor - 1f);
        set
        {
            if (Size != 0f) Factor = (Size + value) / Size;
        }
    }

    public void ApplyForce(Vector2 force) => DistanceVelocity += SpringMaths.Response(Vector2.Dot(force, Axis), Mass);

    /// <summary>Grows by one frame of the velocity.</summary>
    public void ApplyVelocity() => Factor += ScaleVelocity;

    private protected abstract void Resize(float factor);
}
