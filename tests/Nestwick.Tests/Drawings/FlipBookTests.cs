/*
 * Checks flip books, animations made of numbered drawings, by stepping the host and looking at the
 * renderer after a step. One test plays a clone of a template straight from memory; the other
 * sends the template through a packed content file first and listens for its sound.
 */
using System.IO;
using Nestwick.Studio;
using VantoMesh;

namespace Tests.Drawings;

public sealed class FlipBookTests : GameTest
{
    [Fact]
    public void A_flip_book_shows_its_pages_in_order_on_the_objects_render_layer_and_a_resting_page_sounds_once()
    {
        var book = FlipBook.Of("ui/Spinner-", framesPerSecond: 60).Sounding(2, "Tap").Resting(2, frames: 3);
        var template = Sketch.Thing("Spinner").OnLayer(9).Playing(book, loops: true).Build();

        var spinner = template.Clone();
        var renderer = Assert.Single(spinner.GetAllInChildren<MeshRenderer>());

        Assert.Equal(9, renderer.Object.RenderLayer);
        // Page 2 rests over frames 1 to 3, and the clip may sit on frame 1 alone, or the tap would
        // sound again while the page rests.
        Assert.Equal([1], Enumerable.Range(0, 10).Where(frame => book.Animation.GetFrame(frame)?.AudioClips is [_]));
        foreach (var page in (int[])[1, 2, 2, 2, 3, 4, 5, 6, 7, 8, 1])
        {
            Assert.Same(DrawingDesk.Art.Get($"ui/Spinner-0{page}").Mesh, renderer.Mesh);
            Host.Step();
        }
    }

    [Fact]
    public void A_stored_flip_book_plays_with_its_sounds_and_finishes()
    {
        var book = FlipBook.Of("ui/LogoIntro-", framesPerSecond: 12).Sounding(3, "IntroBrand");
        var file = new PackedFile(ContentStore.PackageName);
        file.Add("Intro.template", Sketch.Thing("Intro").Playing(book).Build(), "Intro");
        ContentStore.Folder = Directory.CreateDirectory(AppFolders.Cache).FullName;
        File.WriteAllBytes(Path.Combine(ContentStore.Folder, file.Name), new ContentPacker(file).Pack(file));
        using var heard = new SoundRecorder();

        var intro = Assert.IsType<SceneObject>(Packaged.Load<SceneObject>("Intro")).Clone();
        Host.Step(9);
        Assert.Equal(0f, heard.Peak);

        // Twelve pages at 12 a second take 5 steps each, 60 in all, of which 9 are gone. Page 3
        // brings the sound after 10 steps, hence the silence above.
        Assert.Equal(51, Host.StepUntil(() => intro.Get<MeshAnimator>() is { IsComplete: true }));
        Assert.True(heard.Peak > 0.01f);
        Assert.Equal(DrawingDesk.Art.Get("ui/LogoIntro-12").Mesh.Bounds, intro.GetInChildren<MeshRenderer>()?.Bounds);
    }
}
