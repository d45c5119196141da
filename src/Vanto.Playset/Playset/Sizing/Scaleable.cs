namespace VantoPlayset.Core;

/// <summary>Lets an object swell and shrink evenly.</summary>
public sealed class Scaleable : SizeBody
{
    [Authored] internal float m_UnscaledSize;

    /// <summary>Raised after every write of the scale.</summary>
    public event Action<Scaleable>? OnDidScale;

    /// <summary>The length in scene units at scale 1; at 0 the object does not give.</summary>
    public float UnscaledSize { get => m_UnscaledSize; set => m_UnscaledSize = value; }

    /// <summary>The scale; 0 is refused.</summary>
    public float Scale { get => Factor; set => Factor = value; }

    /// <summary>How much longer than at scale 1 the object is.</summary>
    public float ScaleDistance { get => Distance; set => Distance = value; }

    /// <summary>The direction in the scene in which a push makes it grow.</summary>
    public Vector2 ScaleAxis => Axis;

    internal override float Size => m_UnscaledSize;

    internal override Vector2 Axis => Transform.Up.XY();

    protected override void OnAuthored() => (m_UnscaledSize, m_Mass) = (1f, 1f);

    private protected override void Resize(float factor)
    {
        Transform.LocalScale = new(factor, factor, Transform.LocalScale.Z);
        OnDidScale?.Invoke(this);
    }
}
