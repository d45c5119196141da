namespace Branding.Cosmoblok;

/// <summary>Lets the <see cref="Fadable"/> at or below it come and go.</summary>
public sealed class Fader : CurveCycler
{
    [Authored] internal Fadable? m_Fadable;

    protected override void OnFrame() => this.CachedInChildren(ref m_Fadable)?.SetOpacity(Maths.Lerp(m_Range.X, m_Range.Y, Advance()));
}
