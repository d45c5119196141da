using VantoPlayset.Rigs;

namespace Nestwick;

/// <summary>Of all that a rig has done to a part's scale in this frame, keeps only the vertical stretch, and that within limits.</summary>
public sealed class ScaleClamper : RigPart
{
    [Authored] internal Transform? m_Transform;
    [Authored] internal Vector2 m_HorizontalRange;
    [Authored] internal Vector2 m_VerticalRange;

    public override void UpdateDriver()
    {
        if (m_Transform.OrNull() is not { } part) return;
        part.LocalScale = new(Within(m_HorizontalRange, 1f), Within(m_VerticalRange, part.LocalScale.Y), 1f);
    }

    private static float Within(Vector2 range, float value) => Maths.Clamp(value, range.X, range.Y);
}
