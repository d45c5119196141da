using VantoMesh;
using VantoMesh.Audio;

namespace Nestwick.Studio;

/// <summary>Puts flip books on objects.</summary>
public static class FlipBookSketches
{
    /// <summary>
    /// Gives the object a <see cref="MeshAnimator"/> for a book, with its sounds and its layer child on the object's render layer.
    /// An object with a <see cref="CanvasRect"/> shows it on its canvas, at 100 canvas units to a scene unit.
    /// </summary>
    public static Sketch Playing(this Sketch sketch, FlipBook book, bool loops = false, bool startsItself = true) =>
        sketch.Playing(book, out _, loops, startsItself);

    /// <summary>Does the same and names the animator, so that something else can refer to it.</summary>
    public static Sketch Playing(
        this Sketch sketch, FlipBook book, out MeshAnimator animator, bool loops = false, bool startsItself = true) =>
        sketch
            .With<MeshAnimationSource>(source => source.m_Animation = book.Animation)
            .With<MeshAnimatorAudioObserver>()
            .With(out animator, added =>
            {
                (added.m_IsLoop, added.m_AutoPlay) = (loops, startsItself);
                added.Pull(force: true);
                foreach (var layer in added.Layers ?? []) layer?.Object.RenderLayer = added.Object.RenderLayer;
            });
}
