namespace VantoUI;

/// <summary>Now and then lets the children of the layout group on its object spring apart and back, to catch the eye.</summary>
public sealed class LayoutGroupAnimationBehaviour : Component
{
    [Authored] internal float m_TimeBeforeBounce = 6f;
    [Authored] internal float m_BounceDuration = 1f;
    [Authored] internal KeyCurve m_AnimationCurve = new();
    [Authored] internal float m_BounceDistance = 10f;

    private Routine? m_Bounce;
    private StackLayout? m_HorizontalOrVerticalLayoutGroup;

    /// <summary>The group whose spacing bounces, a row or a column.</summary>
    public StackLayout? HorizontalLayoutGroup => this.Cached(ref m_HorizontalOrVerticalLayoutGroup);

    /// <summary>The spacing at rest.</summary>
    public float StartingWidth { get; set; }

    /// <summary>One pause and one bounce.</summary>
    public IEnumerator Bounce()
    {
        for (var clock = 0f; clock < m_TimeBeforeBounce; clock += FrameClock.Delta) yield return null;
        for (var clock = 0f; clock < m_BounceDuration; clock += FrameClock.Delta)
        {
            HorizontalLayoutGroup?.Spacing = StartingWidth + m_AnimationCurve.Evaluate(clock / m_BounceDuration) * m_BounceDistance;
            yield return null;
        }

        HorizontalLayoutGroup?.Spacing = StartingWidth;
        m_Bounce = null;
    }

    protected override void OnFirstFrame() => StartingWidth = HorizontalLayoutGroup?.Spacing ?? 0f;

    protected override void OnFrame() => m_Bounce ??= StartRoutine(Bounce());
}
