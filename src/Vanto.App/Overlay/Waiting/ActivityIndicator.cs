namespace VantoStore;

/// <summary>Lights some dots one after another, for as long as it is enabled.</summary>
public sealed class ActivityIndicator : Component
{
    /// <summary>How long each dot is lit.</summary>
    public const float SecondsPerDot = 1f / 24f;

    private static readonly Wait s_Lit = Wait.Seconds(SecondsPerDot);

    [Authored] internal CanvasGraphic[] m_Dots = [];
    [Authored] internal Rgba m_InactiveColor;
    [Authored] internal Rgba[] m_ActivateColors = [];

    protected override void OnEnabled() => StartRoutine(Animate());

    protected override void OnDisabled() => StopAllRoutines();

    private IEnumerator Animate()
    {
        if (m_Dots.Length == 0 || m_ActivateColors.Length == 0) yield break;
        foreach (var dot in m_Dots) dot.Color = m_InactiveColor;
        for (var i = 0; i < m_ActivateColors.Length; i = (i + 1) % m_Dots.Length)
        {
            m_Dots[i].Color = m_ActivateColors[i];
            yield return s_Lit;
            m_Dots[i].Color = m_InactiveColor;
        }
    }
}
