using VantoPlayset.Rigs;

namespace Nestwick;

/// <summary>Of all that a rig has done to a part's scale in this frame, keeps only the vertical stretch, and that within limits.</summary>
public sealed class ScaleClamper : Component, IPartDriver
{
    [Authored] internal int m_DriverPriority;
    [Authored] internal Transform? m_Transform;
    [Authored] internal Vector2 m_HorizontalRange;
    [Authored] internal Vector2 m_VerticalRange;
    [Authored] internal RigDriver? m_RigDriver;

    public int DriverPriority
    {
        get => m_DriverPriority;
        set
        {
            if (value == m_DriverPriority) return;
            RigDriver?.Remove(this);
            m_DriverPriority = value;
            if (IsActiveAndEnabled) RigDriver?.Add(this);
        }
    }

    private RigDriver? RigDriver => this.CachedInParents(ref m_RigDriver);

    public void UpdateDriver()
    {
        if (m_Transform.OrNull() is not { } part) return;
        part.LocalScale = new(Within(m_HorizontalRange, 1f), Within(m_VerticalRange, part.LocalScale.Y), 1f);
    }

    protected override void OnEnabled() => RigDriver?.Add(this);

    protected override void OnDisabled() => RigDriver?.Remove(this);

    private static float Within(Vector2 range, float value) => Maths.Clamp(value, range.X, range.Y);
}
