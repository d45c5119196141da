using VantoStore;
using VantoUI;
using VantoUtils;
using static VantoStore.AnimatedViewBase;

namespace Nestwick.Studio;

/// <summary>What the templates of views share. They measure in the pixels of the drawings, from the middle of the view.</summary>
internal static class OverlayParts
{
    /// <summary>For words that are not the point: the shade of plum.</summary>
    public static readonly Rgba QuietInk = Rgba.Parse("#6C4A8C");

    /// <summary>The top object of a view, still without the view's own component.</summary>
    public static Sketch ViewFrame(string name, TransitionType comes, TransitionType goes) => Thing(name).Stretched().With<CanvasGroup>()
        .With<AnimatedViewBase>(view => (view.m_TransitionInType, view.m_TransitionOutType) = (comes, goes));

    /// <summary>Lets a part of a canvas fill its parent; a negative margin makes it reach beyond.</summary>
    public static Sketch Stretched(this Sketch sketch, float margin = 0f) => sketch.With<CanvasRect>(area => area.Stretch(new(margin)));

    /// <summary>Shows a drawing of the interface, as large as fits the rectangle.</summary>
    public static Sketch Picturing(this Sketch sketch, string drawing) =>
        sketch.With<MeshGraphic>(graphic => graphic.Mesh = ShellParts.Ui(drawing).Mesh);

    /// <summary>Shows bold words, which shrink where a language needs more room than the rectangle has.</summary>
    public static Sketch Writing(this Sketch sketch, out CanvasText text, int size, Rgba color, string words = "") =>
        sketch.With(out text, text =>
        {
            text.Text = words;
            text.Color = color;
            text.Weight = TextWeight.Bold;
            text.IsTouchTarget = false;
            (text.MaxFontSize, text.BestFit) = (size, true);
        });

    /// <summary>Lets something spring up to its size whenever it is shown.</summary>
    public static Sketch SpringingUp(this Sketch sketch, float percent) => sketch.With<BounceOnEnable>()
        .With<BounceScaleBehaviour>(bounce =>
        {
            bounce.AmplitudeInPercent = percent;
            bounce.Damping = 0.24f;
            bounce.Strength = 0.08f;
        });

    /// <summary>Makes a button that sounds when it is clicked. The briefest clips peak far above all else at their full volume.</summary>
    public static Sketch Clicking(this Sketch sketch, out CanvasButton button, string clip, float volume = 0.5f) => sketch
        .With(out TriggerableAudioComponent sound, sound => (sound.m_AudioClip, sound.m_Volume) = (SoundDesk.Clip(clip), volume))
        .With(out button, button => button.Clicked.Store(sound.OnPlayAudioClip));
}
