/*
 * Builds small animations and animators for the tests derived from it. Animator puts the source
 * and the observer on an object before the animator itself, and the observer's delegates write
 * jumps, plays and stops into Notices, which Heard joins into one string.
 */
using VantoMesh;

namespace Tests.Animators;

/// <summary>A test of animators, which writes down what their observers hear.</summary>
public abstract class AnimatorTest : GameTest
{
    protected List<string> Notices { get; } = [];

    protected string Heard => string.Join(' ', Notices);

    /// <summary>
    /// Each layer sits one unit further right and each frame is one unit taller, so a mesh tells
    /// where it belongs. The version is set last because assigning new frames clears it.
    /// </summary>
    protected static MeshAnimation Book(int frames = 10, int layers = 1, int rate = 10) => new()
    {
        Frames = [.. Enumerable.Range(0, frames).Select(frame => new MeshAnimationFrame
        {
            Meshes = [.. Enumerable.Range(0, layers).Select(layer => TriangleMesh.Quad(new(layer, 0f, 1f, frame + 1f), Rgba32.White))],
        })],
        Layers = new MeshAnimationLayer[layers],
        FramesPerSecond = rate,
        m_Version = $"{frames} x {layers}",
    };

    /// <summary>
    /// Gives the observer that Animator has attached, so a delegate set on it replaces the one that
    /// takes notes.
    /// </summary>
    protected static MeshAnimatorObserver ObserverOf(MeshAnimator animator) => animator.Object.GetOrAdd<MeshAnimatorObserver>();

    protected MeshAnimator Animator(MeshAnimation? animation, Action<MeshAnimator>? setUp = null, SceneObject? on = null)
    {
        var item = on ?? new SceneObject("Animator");
        item.Add<MeshAnimationSource>().Animation = animation;
        var observer = item.Add<MeshAnimatorObserver>();
        observer.JumpDelegate = animator => Notices.Add($"{animator.CurrentIndex}");
        observer.PlayDelegate = _ => Notices.Add("play");
        observer.StopDelegate = _ => Notices.Add("stop");
        return item.Author(setUp);
    }
}
