namespace VantoStore;

/// <summary>Moves something to a height that is a share of the canvas's.</summary>
public sealed class AnimateToNormalizedY : AbstractViewAnimation
{
    [Authored] internal CanvasRect? m_AnimationTarget;
    [Authored] internal float m_TargetY;

    public override IEnumerator RunAnimationAsync(Action? onComplete)
    {
        if (View?.Canvas is not { } canvas || !m_AnimationTarget.IsAlive()) yield break;
        yield return StoreEaseUtils.ApproachHeight(m_AnimationTarget.Transform, canvas.Area.Size.Y * m_TargetY, Duration);
        onComplete?.Invoke();
    }
}
