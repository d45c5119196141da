/*
 * Takes a canvas through a full round trip: built in memory, packed into a content file, loaded,
 * cloned and tapped. It passes only if the object tree, the component settings, the font and the
 * stored event call all come back.
 */
using System.IO;
using VantoUI;

namespace Tests.Graphics;

public sealed class StoredCanvasTests : GameTest
{
    [Fact]
    public void A_canvas_comes_out_of_a_content_file_as_it_went_in_and_makes_its_stored_calls()
    {
        var canvas = SceneObject.Asleep("View").Author<Canvas>(canvas => canvas.DesignSize = new(640f, 360f));
        canvas.Object.Add<CanvasHitTester>();
        var key = canvas.Child<CapsuleGraphic>();
        key.Area.Pin(CanvasAlignment.UpperRight, new(80f, 40f), new(-10f));
        key.Object.Add<CapsuleOutline>().Size = 3;
        key.Child<CanvasText>(10f, 10f).Font = new("Serif");
        var tally = canvas.Object.Add<Tally>();
        // The argument 7 is stored with the call, which must reach the clone's own Tally and not
        // this one.
        key.Object.Add<CanvasToggle>().Changed.Store(tally.Add, 7);
        var file = new PackedFile(ContentStore.PackageName);
        file.Add("View.template", canvas, "View");
        ContentStore.Folder = Directory.CreateDirectory(AppFolders.Cache).FullName;
        File.WriteAllBytes(Path.Combine(ContentStore.Folder, file.Name), new ContentPacker(file).Pack(file));
        new SceneObject("Events").Add<CanvasEvents>();

        var view = Assert.IsType<SceneObject>(Packaged.Load<SceneObject>("View")).Clone();
        Host.Step();
        // The key spans 550 to 630 by 310 to 350 in design units; at two pixels a unit the tap
        // falls on (600, 330), inside it.
        Host.Tap(new(1200f, 660f));

        Assert.Equal(7, view.Get<Tally>()?.Sum);
        // The outline of 3 adds to both sides: 80 + 6 by 40 + 6.
        Assert.Equal(new(86f, 46f, 0f), view.GetInChildren<CapsuleGraphic>()?.Geometry.Bounds.Size);
        Assert.Equal(["Serif"], view.GetInChildren<CanvasText>()?.Font?.Families);
    }

    private sealed class Tally : Component
    {
        public int Sum { get; private set; }

        [SceneCallable] public void Add(int amount) => Sum += amount;
    }
}
