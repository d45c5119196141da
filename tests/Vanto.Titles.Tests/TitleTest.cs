/*
 * Supplies fixtures to derived tests: Animator plays the default Book, whose frames differ in
 * mesh, so a test can tell which one is shown.
 */
using VantoLocalization;
using VantoMesh;

namespace Tests.Titles;

/// <summary>Small animations and assets by language, for the tests of the titles' components.</summary>
public abstract class TitleTest : GameTest
{
    /// <summary>
    /// Frame n, counted from 1, gets a quad with n as its third component: Book(3) yields 1, 2, 3.
    /// </summary>
    protected static MeshAnimation Book(int frames = 6) => new()
    {
        Frames = [.. Enumerable.Range(1, frames).Select(size => new MeshAnimationFrame
        {
            Meshes = [TriangleMesh.Quad(new(0f, 0f, size, 1f), Rgba32.White)],
        })],
        Layers = new MeshAnimationLayer[1],
        FramesPerSecond = 30,
        m_Version = $"{frames}",
    };

    protected static MeshAnimator Animator(SceneObject item, bool loops = false)
    {
        item.Add<MeshAnimationSource>().Animation = Book();
        // Autoplay is off, so the test decides when playback starts.
        return item.Author<MeshAnimator>(animator => (animator.IsLoop, animator.m_AutoPlay) = (loops, false));
    }

    protected static T InEnglishAndGerman<T>(T reference, Node english, Node german) where T : LocalizedResourceReferenceBase
    {
        reference.SetEntries(("en", TestContent.AddResource("en", english).Guid), ("de", TestContent.AddResource("de", german).Guid));
        // Static state that outlasts this call; a test of the German entry must switch it
        // afterwards.
        Locale.Current = new("en");
        return reference;
    }

    /// <summary>
    /// A null renderer yields a fresh, unfilled block instead of throwing.
    /// </summary>
    protected static PropertyBlock BlockOf(Drawable? renderer)
    {
        var block = new PropertyBlock();
        renderer?.GetProperties(block);
        return block;
    }
}
