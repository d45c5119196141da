namespace VantoPlayset.Core;

/// <summary>Squashes and stretches an object along its up axis, keeping its area.</summary>
public sealed class Stretchable : SizeBody
{
    [Authored] internal float m_UnstretchedSize;
    [Authored] internal bool m_IsInverted;

    /// <summary>Raised after every write of the stretch.</summary>
    public event Action<Stretchable>? OnDidStretch;

    /// <summary>The length in scene units at scale 1; at 0 the object does not give.</summary>
    public float UnstretchedSize { get => m_UnstretchedSize; set => m_UnstretchedSize = value; }

    /// <summary>Whether the object hangs, so that a push down stretches it.</summary>
    public bool IsInverted { get => m_IsInverted; set => m_IsInverted = value; }

    /// <summary>-1 if inverted, otherwise 1.</summary>
    public float Sign => m_IsInverted ? -1f : 1f;

    /// <summary>The scale along the axis; 0 is refused.</summary>
    public float StretchScale { get => Factor; set => Factor = value; }

    /// <summary>How much longer than unstretched the object is.</summary>
    public float StretchDistance { get => Distance; set => Distance = value; }

    /// <summary>The direction in the scene in which a push stretches it.</summary>
    public Vector2 StretchAxis => Axis;

    internal override float Size => m_UnstretchedSize;

    internal override Vector2 Axis => Transform.Up.XY() * Sign;

    protected override void OnAuthored() => (m_UnstretchedSize, m_Mass) = (1f, 1f);

    private protected override void Resize(float factor)
    {
        Transform.LocalScale = new(1f / factor, factor, Transform.LocalScale.Z);
        OnDidStretch?.Invoke(this);
    }
}
