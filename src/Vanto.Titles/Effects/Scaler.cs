namespace Branding.Cosmoblok;

/// <summary>Lets the <see cref="Scalable"/> at or below it pulse.</summary>
public sealed class Scaler : CurveCycler
{
    [Authored] internal Scalable? m_Scalable;

    /// <summary>A factor on the upper end of the range.</summary>
    [Authored] internal float m_MaxScale = 1f;

    protected override void OnFrame() =>
        this.CachedInChildren(ref m_Scalable)?.SetScale(Maths.Lerp(m_Range.X, m_Range.Y * m_MaxScale, Advance()));
}
