/*
 * Checks how KinloAssetCatalog finds an asset by id across several catalogs, with and without its
 * cache. RigTest supplies the content and the host, and Remap builds a catalog that redirects Cap
 * to another asset. Callback loads need the host to be stepped until they answer, which the Load
 * helper does, while LoadSync returns directly.
 */
using VantoKinlo.Content;

namespace Tests.Characters;

public sealed class CatalogTests : RigTest
{
    [Fact]
    public void An_id_gives_its_descriptor_or_the_template_behind_it_and_else_nothing()
    {
        Assert.Same(Cap, Load<SceneObject>("Cap"));
        Assert.Same(Cap, KinloAssetCatalog.LoadSync<SceneObject>("Cap"));
        Assert.Equal("Cap", Load<PartInfo>("Cap")?.Identifier);
        Assert.Null(Load<SceneObject>("cap") ?? Load<SceneObject>(null));
        Assert.Empty(TakeWarnings());

        AddSwatch("red");
        Assert.Null(Load<SceneObject>("red"));
        Assert.StartsWith("red was found, but is not the type requested SceneObject", Assert.Single(TakeWarnings()));
    }

    /// <summary>
    /// Priority 100 offers only a SceneObject, so a PartInfo must come from elsewhere. Once it is
    /// disabled, priority 10 fails on its unknown guid with an error, and the search goes on to
    /// priority 5, which gives the chair.
    /// </summary>
    [Fact]
    public void The_highest_catalog_with_something_of_the_wanted_type_wins()
    {
        KinloAssetCatalog.AddCatalog(Remap(10, "guid of nothing"));
        KinloAssetCatalog.AddCatalog(Remap(5, TestContent.AddResource("Other", Chair).Guid));
        var live = new SceneObject("live");
        var objects = live.Author<KinloObjectCatalog>(it =>
        {
            (it.m_RegisterOnEnable, it.m_Priority) = (true, 100);
            it.m_ObjectRemappings = [new() { m_OriginalIdentifier = new PartInfo { m_Identifier = "Cap" }, m_NewObject = live }];
        });

        Assert.Same(live, Load<SceneObject>("Cap"));
        Assert.NotNull(KinloAssetCatalog.LoadSync<PartInfo>("Cap"));
        objects.Enabled = false;
        Assert.Same(Chair, Load<SceneObject>("Cap"));
        Assert.StartsWith("Error when loading Cap: ", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void The_cache_answers_at_once_but_never_with_what_a_removed_catalog_brought()
    {
        KinloAssetCatalog.IsResourceCacheEnabled = true;
        var remap = Remap(10, TestContent.AddResource("Other", Chair).Guid);
        KinloAssetCatalog.AddCatalog(remap);
        KinloAssetCatalog.Load<SceneObject>("Cap", null);
        KinloAssetCatalog.RemoveCatalog(remap);
        // Lets the load begun above finish after its catalog is gone; its late result must not be
        // kept for Cap.
        Host.Step(10);

        Assert.Same(Cap, Load<SceneObject>("Cap"));
        var frame = FrameClock.Frame;
        Assert.Same(Cap, Load<SceneObject>("Cap"));
        // An unchanged frame proves that the cached answer came without stepping the host.
        Assert.Equal(frame, FrameClock.Frame);

        // A newly added catalog must also override the Cap that is already cached.
        KinloAssetCatalog.AddCatalog(remap);
        Assert.Same(Chair, Load<SceneObject>("Cap"));
    }

    [Fact]
    public void Without_the_default_catalog_nothing_can_be_asked()
    {
        MemoryContent.Packaged.Remove(KinloAssetCatalog.DefaultResourceCatalogResourcePath);

        Assert.Throws<InvalidOperationException>(() => KinloAssetCatalog.LoadSync<PartInfo>("Cap"));
    }

    private static KinloRemapCatalogInfo Remap(int priority, string? guid) => new()
    {
        m_SearchPriority = priority,
        m_Entries = [new() { m_Identifier = new PartInfo { m_Identifier = "Cap" }, m_NewPartGuid = guid }],
    };

    private T? Load<T>(string? id) where T : class
    {
        var answers = new List<T?>();
        KinloAssetCatalog.Load<T>(id, answers.Add);
        // Steps no frame if the answer is already there, which the cache test relies on.
        // Assert.Single then catches a callback that ran twice by that point.
        Host.StepUntil(() => answers.Count > 0);
        return Assert.Single(answers);
    }
}
