/*
 * Covers the maps from guids and paths to scenes, modules and resources, and the loader that works
 * on them. Each test first registers content through TestContent, which fills the maps, and then
 * asks the loader for a request. Load is finished when it returns, whether with an asset or an
 * error text, while LoadAsync needs the host to step. AssetBundleReference.References shows
 * whether a bundle is still held afterwards.
 */
using VantoCore.AssetBundles;
using VantoCore.Resources;
using VantoCore.Scenes;
using VantoCore.Submodules;

namespace Tests.Content;

public sealed class ResourceLoadingTests : GameTest
{
    /// <summary>
    /// Only a dot in the last segment starts an extension, so A.B/C stays whole. A path with no
    /// folder leaves an empty text, whereas null and an empty path both give null.
    /// </summary>
    [Theory]
    [InlineData(null, null)]
    [InlineData("", null)]
    [InlineData("Assets/A/B.ext", "A/B")]
    [InlineData("Assets/A.B/C", "A.B/C")]
    [InlineData("Main.scn", "")]
    public void A_scene_path_drops_the_first_folder_and_the_extension(string? assetPath, string? scenePath) =>
        Assert.Equal(scenePath, SceneMap.AssetPathToScenePath(assetPath));

    [Fact]
    public void Scenes_are_found_by_guid_and_by_path_and_unknown_ones_are_empty()
    {
        // This has to come before AddScene, which creates the map whose absence is tested here.
        var missing = Assert.Throws<InvalidOperationException>(() => new SceneReference("g").AssetPath);
        Assert.Equal("Could not load scene map.", missing.Message);
        var scene = TestContent.AddScene("Assets/School/Main.scn", () => [], "scenes");

        Assert.Equal(("School/Main", "scenes"), (scene.ScenePath, scene.AssetBundleName));
        Assert.Equal(scene, SceneMap.GetSceneReference("Assets/School/Main.scn"));
        // An unknown path gives a reference with an empty guid, not null and not an exception.
        Assert.Equal(new SceneReference(""), SceneMap.GetSceneReference("Assets/Other.scn"));
        Assert.Null(default(SceneReference).ScenePath);
    }

    /// <summary>
    /// Inner is the closer folder for the clip, but Audio is listed first and its path also
    /// matches. The order of registration therefore decides. A module that is not listed has a null
    /// path.
    /// </summary>
    [Fact]
    public void A_module_is_known_by_its_own_class_and_the_first_listed_folder_wins()
    {
        TestContent.AddSubmodule<VantoAudio.SubmoduleInfo>("Audio", "Assets/Audio");
        TestContent.AddSubmodule<VantoLayout.SubmoduleInfo>("Inner", "Assets/Audio/Inner");

        Assert.Equal("Inner", new VantoLayout.SubmoduleInfo().SubmoduleName);
        Assert.Null(new VantoUtils.SubmoduleInfo().SubmodulePath);
        Assert.Equal(typeof(VantoAudio.SubmoduleInfo), SubmoduleMap.GetSubmoduleType("Assets/Audio/Inner/Clip.asset"));
    }

    /// <summary>
    /// The cases fail one stage later each time: no reference, an empty guid, a guid outside the
    /// maps, an asset of another type, and a bundle that is not loaded. Load does not fetch the
    /// bundle itself, and the failed attempt must leave no hold on one.
    /// </summary>
    [Theory]
    [InlineData(null, "Invalid resource reference: ")]
    [InlineData("", "Invalid resource reference: guid = ")]
    [InlineData("unknown", "The referenced asset is not in an asset bundle or resources folder.")]
    [InlineData("text", "Could not load asset from resources: resource path = Words, resource type = Engine.Material")]
    [InlineData("bundled", "Could not load asset from asset bundle: asset bundle not loaded: toys")]
    public void A_load_that_cannot_succeed_is_done_at_once_with_its_reason(string? guid, string error)
    {
        TestContent.AddResource("Words", new TextData(), "text");
        TestContent.AddAsset("toys", "Assets/Paint.asset", new Material(), "bundled");

        var request = ResourceReferenceLoader.Load<Material>(guid is null ? null : ResourceReferenceGuidUtil.GetResourceReference(guid));

        Assert.Equal((true, null, error), (request.isDone, request.asset, request.error));
        Assert.Empty(AssetBundleReference.References);
    }

    /// <summary>
    /// Nothing is registered here, so there is no map to search, and the failure still arrives as
    /// the request's error.
    /// </summary>
    [Fact]
    public void A_missing_map_is_an_error_text_and_no_exception() =>
        Assert.StartsWith("Could not create adaptor: ", ResourceReferenceLoader.Load<Asset>(new ResourceReference { Guid = "g" }).error);

    [Fact]
    public void A_packaged_asset_comes_at_once_or_a_frame_later()
    {
        var words = new TextData();
        var reference = TestContent.AddResource("Words", words);

        // The slow load starts first, so the immediate one after it also shows that a pending
        // request does not get in its way. StepUntil returns the number of frames it took.
        var later = ResourceReferenceLoader.LoadAsync<TextData>(reference);

        Assert.Same(words, ResourceReferenceLoader.Load<TextData>(reference).asset);
        Assert.Equal(1, Host.StepUntil(() => later.isDone));
        Assert.Same(words, later.asset);
    }

    /// <summary>
    /// The bundle is not loaded beforehand: LoadAsync takes hold of it itself, unlike Load, and
    /// must have let go by the time the request is done.
    /// </summary>
    [Fact]
    public void An_asynchronous_load_holds_the_bundle_only_while_it_needs_it()
    {
        var camera = SceneObject.Asleep("Toy").Add<Camera>();

        var request = ResourceReferenceLoader.LoadAsync<Camera>(TestContent.AddAsset("toys", "Assets/Toy.template", camera));
        Host.StepUntil(() => request.isDone);

        Assert.Equal((camera, null), (request.asset, request.error));
        Assert.Empty(AssetBundleReference.References);
    }

    /// <summary>
    /// The same call fails twice for different reasons. While the bundle is still loading it counts
    /// as not loaded; once it is there, the template turns out to have no Camera. Only the second
    /// failure is logged as well, and the hold keeps the bundle loaded until the test ends.
    /// </summary>
    [Fact]
    public void A_template_without_the_wanted_component_is_an_error()
    {
        var reference = TestContent.AddAsset("toys", "Assets/Toy.template", SceneObject.Asleep("Toy"));
        using var hold = AssetBundleLoader.LoadAsync("toys");
        Assert.EndsWith("asset bundle not loaded: toys", ResourceReferenceLoader.Load<Camera>(reference).error);
        Host.StepUntil(() => hold.isDone);

        var request = ResourceReferenceLoader.Load<Camera>(reference);

        Assert.EndsWith("asset bundle name = toys, asset path = Assets/Toy.template, asset type = Engine.Camera", request.error);
        Assert.Equal(request.error, Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_bundles_failure_becomes_the_requests()
    {
        var reference = TestContent.AddAsset("toys", "Assets/Words.asset", new TextData());
        // The map still assigns the asset to the bundle, so the load gets as far as opening the
        // file and fails there.
        MemoryContent.RemoveBundle("toys");

        var request = ResourceReferenceLoader.LoadAsync<TextData>(reference);
        Host.StepUntil(() => request.isDone);

        Assert.StartsWith("Could not load asset bundle from file: ", request.error);
        Assert.Equal([$"Failed to load AssetBundle toys: {request.error}"], TakeErrors());
    }

    /// <summary>
    /// A resource folder may be called _Resources_ too. An Editor folder below it, a file name of
    /// 32 hexadecimal digits and a name without an extension each rule a file out.
    /// </summary>
    [Theory]
    [InlineData("Assets/_Resources_/Ball.png", true)]
    [InlineData("Assets/Art/Ball.png", false)]
    [InlineData("Assets/Resources/Editor/Ball.png", false)]
    [InlineData("Assets/Resources/0123456789abcdef0123456789abcdef.asset", false)]
    [InlineData("Assets/Resources/docs", false)]
    public void Only_ordinary_files_in_resource_folders_are_resources(string path, bool isValid) =>
        Assert.Equal(isValid, ResourceAssetUtility.IsValidResourceAsset(path));
}
