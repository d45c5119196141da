/*
 * Chooses a view's entry and exit routines from the AnimatedViewBase on the same object, and
 * leaves the movement to TransitionUtil.
 */
using static VantoStore.AnimatedViewBase;

namespace VantoStore;

/// <summary>A view that comes and goes by stock transitions; without one, that takes a frame.</summary>
public class AnimatedView : View
{
    /// <summary>Which transitions the template has.</summary>
    public AnimatedViewBase? AnimationViewBase => this.Get<AnimatedViewBase>();

    public override IEnumerator Appear(bool animated)
    {
        // Without an AnimatedViewBase the type is null and takes the default arm, as None does,
        // whatever the value of animated.
        yield return AnimationViewBase?.TransitionInType switch
        {
            TransitionType.Fade => TransitionUtil.FadeIn(this, animated),
            TransitionType.Pop => TransitionUtil.PopIn(this, animated),
            TransitionType.Slide => TransitionUtil.SlideIn(this, animated),
            _ => null,
        };
    }

    public override IEnumerator Disappear(bool animated)
    {
        // Read apart from the entry type, so Pop in and Fade out gives PopIn, then FadeOut.
        yield return AnimationViewBase?.TransitionOutType switch
        {
            TransitionType.Fade => TransitionUtil.FadeOut(this, animated),
            TransitionType.Pop => TransitionUtil.PopOut(this, animated),
            TransitionType.Slide => TransitionUtil.SlideOut(this, animated),
            _ => null,
        };
    }
}
