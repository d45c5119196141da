using System.IO;
using Nestwick.Desktop;
using VantoCore.AssetBundles;
using VantoCore.Resources;
using VantoCore.Scenes;

namespace Tests.Game;

public sealed class StartUpTests : GameTest
{
    [Fact]
    public void Everything_that_the_maps_list_can_be_read()
    {
        var bundles = AssetBundleMap.Instance.AssetBundleNamesToMetadata.Keys.Select(AssetBundleLoader.LoadAsync).ToList();
        Host.StepUntil(() => bundles.TrueForAll(bundle => bundle.isDone));
        ContentSource?[] sources = [ContentLibrary.Current.Package, .. ContentLibrary.Current.Bundles];

        Assert.All(ResourceMap.Instance.Values, value =>
            Assert.Null(ResourceReferenceLoader.Load<Node>(new ResourceReference { Guid = value.Guid }).error));
        Assert.All(SceneMap.Instance.Values.Select(value => value.AssetPath!), path =>
            Assert.NotEmpty(sources.Single(source => source?.FindScene(path) is not null)!.ReadScene(path, null)));
        Assert.Empty(TakeWarnings());
    }

    [Fact]
    public void The_packed_content_stays_below_sixty_megabytes() => Assert.InRange(
        new DirectoryInfo(ContentStore.Folder).EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length), 1, 60_000_000);

    [Theory]
    [InlineData(0.1)]
    [InlineData(0.5)]
    [InlineData(0.9)]
    public void One_flipped_bit_anywhere_in_the_packaged_content_ends_the_start(double where)
    {
        var bytes = File.ReadAllBytes(Path.Combine(ContentStore.Folder, ContentStore.PackageName));
        bytes[(int)(bytes.Length * where)] ^= 4;
        ContentStore.Folder = AppFolders.Data;
        SafeFile.WriteBytes(Path.Combine(ContentStore.Folder, ContentStore.PackageName), bytes);

        var start = StartUp.Begin();

        Assert.Matches("^The game cannot start.*damaged", start.Failure);
        Assert.Equal(start.Failure, Assert.Single(TakeErrors()));
    }

    [Theory]
    [InlineData("packaged", false)]
    [InlineData("packaged", true)]
    [InlineData("Bundles", false)]
    [InlineData("Bundles", true)]
    public void Missing_or_damaged_content_ends_the_start_with_one_clear_message(string broken, bool isThere)
    {
        var bundled = SceneMap.Instance.Values.First(scene => scene.AssetBundleName != "").AssetPath;
        var built = ContentStore.Folder;
        Host.Dispose();
        using var host = new HeadlessHost();
        ContentStore.Folder = AppFolders.Data;
        foreach (var name in Directory.GetFiles(built, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(built, file)))
        {
            var isBroken = name.StartsWith(broken);
            if (isBroken && !isThere) continue;
            SafeFile.WriteBytes(Path.Combine(ContentStore.Folder, name),
                File.ReadAllBytes(Path.Combine(built, name)).AsSpan(..^(isBroken ? 1 : 0)));
        }

        var wasTold = false;
        var start = StartUp.Begin(SceneMap.AssetPathToScenePath(bundled)!, () => wasTold = true);
        host.StepUntil(() => start.HasFailed);

        Assert.True(wasTold);
        Assert.Matches($"^The game cannot start.*{broken}", Assert.Single(TakeErrors()));
    }
}
