namespace VantoStore;

/// <summary>Moves something that hangs in the middle of the canvas onto the upper edge of the keyboard, once that is up.</summary>
public sealed class AnimateToTopOfKeyboard : AbstractViewAnimation
{
    [Authored] internal CanvasRect? m_AnimationTarget;

    public override IEnumerator RunAnimationAsync(Action? onComplete)
    {
        if (View?.Canvas is not { } canvas || !m_AnimationTarget.IsAlive()) yield break;
        var (scaleFactor, canvasHeight) = (canvas.ScaleFactor, canvas.Area.Size.Y);
        while (KeyboardUtil.GetVirtualKeyboardRect(scaleFactor).Height <= 0f) yield return null;

        var edge = KeyboardUtil.GetVirtualKeyboardRect(scaleFactor).Height - canvasHeight * 0.5f;
        yield return StoreEaseUtils.ApproachHeight(m_AnimationTarget.Transform, edge, Duration);
        onComplete?.Invoke();
    }
}
