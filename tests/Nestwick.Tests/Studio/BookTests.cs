/*
 * Builds small object trees and books of content, and checks what comes out of them. The main test
 * goes the whole way: it adds content, binds the book, writes the resulting files to the content
 * folder and loads them by reference. The others check authoring defaults and that Bind refuses
 * incomplete or ambiguous books.
 */
using System.IO;
using Nestwick.Studio;
using VantoCore.AssetBundles;
using VantoCore.Resources;
using static Nestwick.Studio.Sketch;

namespace Tests.Studio;

public sealed class BookTests : GameTest
{
    private readonly Book m_Book = new();

    [Fact]
    public void Authoring_defaults_see_the_whole_tree_and_set_ups_overrule_them()
    {
        // Axle requires a Wheel, so the left one exists before With asks for it and must be handed
        // out, not doubled. Its default size of 1 is set first, and the set-up then makes it 3.
        Thing("Cart").With(out Camera camera).Holding(
            Thing("Left").With<Axle>(axle => axle.Get<Wheel>()!.m_Size = 3).With(out Wheel left),
            Thing("Right").With(out Wheel right)).Build();

        Assert.Equal((camera, 3, 1), (left.m_Camera, left.m_Size, right.m_Size));
        Assert.Single(left.Object.GetAll<Wheel>());
    }

    [Fact]
    public void The_maps_lead_from_guids_to_all_that_was_added()
    {
        // The reference is taken before the scene is added, and its bundle name and path are read
        // only after Bind.
        var ahead = m_Book.SceneAt("School/Main");
        var words = m_Book.AddResource("Texts/Words", new TextData("hello"), "fixed");
        var toy = m_Book.Content("School").AddAsset("Toy", Thing("Toy").With<Wheel>());
        m_Book.Content("School").AddScene("Main", Thing("Room"));
        var descriptor = m_Book.Content("School").AddDescriptor(new Descriptor());
        ContentStore.Folder = AppFolders.Data;
        var files = m_Book.Bind();
        // The files must be in place before the first load below.
        foreach (var (name, bytes) in files) SafeFile.WriteBytes(Path.Combine(ContentStore.Folder, name), bytes);

        var wheel = ResourceReferenceLoader.LoadAsync<Wheel>(toy);
        using var scenes = AssetBundleLoader.LoadAsync(ahead.AssetBundleName!);
        Host.StepUntil(() => wheel.isDone && scenes.isDone);

        Assert.Equal(("fixed", "hello"), (words.Guid, (ResourceReferenceLoader.Load<TextData>(words).asset as TextData)?.Text));
        Assert.Equal(1, (wheel.asset as Wheel)?.m_Size);
        Assert.StartsWith(descriptor.SubmodulePath!, SceneLoader.LoadAsync(ahead.ScenePath).Finish()?.AssetPath);
        var bundle = AssetBundleMap.Instance.GetAssetBundleMetadata("school-scenes");
        var file = files["Bundles/school-scenes"];
        // Hash, checksum and size in the map must describe the very bytes that were written.
        Assert.Equal((ContentHash.Of(file), BundleCache.CrcOf(file), file.LongLength), (bundle?.Hash, bundle?.Crc, bundle?.Size));
    }

    [Fact]
    public void A_scene_that_no_chapter_adds_fails_the_build()
    {
        m_Book.SceneAt("Shell/Title");

        Assert.Contains("Shell/Title", Assert.Throws<ContentException>(m_Book.Bind).Message);
    }

    [Fact]
    public void A_guid_that_is_used_twice_fails_the_build()
    {
        // One is a packaged resource and the other lies in a bundle, so guids must be unique
        // across the whole book.
        m_Book.AddResource("One", new TextData(), "same");
        m_Book.Content("School").AddAsset("Two", new TextData(), "same");

        Assert.Contains("\"same\" was added twice", Assert.Throws<ContentException>(m_Book.Bind).Message);
    }

    private sealed class Descriptor : VantoCore.Submodules.SubmoduleInfo;

    [Requires(typeof(Wheel))]
    private sealed class Axle : Component;

    private sealed class Wheel : Component
    {
        [Authored] internal Camera? m_Camera;
        [Authored] internal int m_Size;

        /// <summary>
        /// The camera sits on the parent, so this finds it only if it runs once the tree is joined.
        /// </summary>
        protected override void OnAuthored() => (m_Camera, m_Size) = (this.GetInParents<Camera>(), 1);
    }
}
