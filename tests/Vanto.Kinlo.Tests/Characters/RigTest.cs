/*
 * Gives rig tests a catalog, part templates and a factory, and runs the factory's callback-style
 * operations to their end. The constructor registers the catalog first, fills it through AddPart
 * and List, and creates the factory last because NewFactory reads Base. Tests then call Assemble
 * or Retrofit; both go through Finish, which steps the host until the factory has delivered a rig.
 */
using VantoCore.Depth;
using VantoKinlo;
using VantoKinlo.Colors;
using VantoKinlo.Content;
using VantoKinlo.Identifiers;
using VantoKinlo.Rigs;

namespace Tests.Characters;

/// <summary>A factory over a small catalog: Body with the slots hat, hand and hood; Chair with a seat; Cap, Crown, Ball.</summary>
public abstract class RigTest : GameTest
{
    private readonly KinloResourceCatalogInfo m_Catalog = new();

    protected RigTest()
    {
        TestContent.AddResource(KinloAssetCatalog.DefaultResourceCatalogResourcePath, m_Catalog);
        Body = AddPart("Body", "hat", "hand", "hood");
        Chair = AddPart("Chair", "seat");
        Cap = AddPart("Cap");
        AddPart("Crown");
        AddPart("Ball");
        Base = SceneObject.Asleep("base");
        Factory = NewFactory();
    }

    protected SceneObject Body { get; }

    protected SceneObject Chair { get; }

    protected SceneObject Cap { get; }

    protected SceneObject Base { get; }

    protected KinloCharacterFactory Factory { get; }

    protected static T Id<T>(string id) where T : IdentifierInfo, new() => new() { Name = id, m_Identifier = id };

    protected static KinloSlot SlotOf(SceneObject tree, string id) =>
        tree.GetAllInChildren<KinloSlot>(true).First(slot => slot.Identifier == id);

    protected static string Shape(KinloCharacter rig) =>
        Records.Shape(KinloCharacterSerializer.Serialize(rig, new(IncludeEmptySlots: false)));

    protected KinloCharacterFactory NewFactory() =>
        new SceneObject("factory").Author<KinloCharacterFactory>(it => it.m_BaseCharacterTemplate = Base);

    /// <summary>
    /// Links an id to an asset in two steps: the asset becomes a resource, and the catalog entry
    /// keeps its guid. The load hook is run by hand after each new entry, because the list is
    /// changed here in code and not by loading.
    /// </summary>
    protected T List<T>(string id, T asset) where T : Node
    {
        m_Catalog.m_Entries.Add(new() { m_Identifier = id, m_Guid = TestContent.AddResource($"Listed/{id}", asset).Guid });
        ((IAuthoredHooks)m_Catalog).AfterLoad();
        return asset;
    }

    protected ColorSwatchInfo AddSwatch(string id, params Rgba[] colors) => List(id, new ColorSwatchInfo
    {
        m_Identifier = id,
        m_Entries = [.. colors.Select(color => new ColorSwatchInfo.SwatchEntry { m_Color = color })],
    });

    protected SceneObject AddPart(string id, params string[] slots)
    {
        var template = SceneObject.Asleep(id);
        template.Add<Layer>();
        template.Add<KinloPart>();
        foreach (var slot in slots)
        {
            // Slots hang directly under the template's transform, and the same text serves as
            // object name and slot identifier, so SlotOf can find them by id.
            var place = new SceneObject(slot, template.Transform);
            place.Add<Layer>();
            place.Author<KinloSlot>(it => it.m_Identifier = Id<SlotIdentifierInfo>(slot));
        }
        // The lookup has two hops: the catalog entry holds the guid of the PartInfo, and the
        // PartInfo holds the guid of the template.
        List(id, new PartInfo { m_Identifier = id, m_TemplateGuid = TestContent.AddResource($"Templates/{id}", template).Guid });
        return template;
    }

    /// <summary>
    /// A Definition or Assembled already set in the options is overwritten here, so a test cannot
    /// listen through them.
    /// </summary>
    protected KinloCharacter Assemble(KinloCharacterDefinition record, KinloCharacterFactory.Options options = default) =>
        Finish(done => Factory.Assemble(options with { Definition = record, Assembled = done }));

    /// <summary>
    /// Also checks that the factory hands back the very rig it was given and not a replacement.
    /// </summary>
    protected void Retrofit(KinloCharacter rig, KinloCharacterDefinition record, KinloCharacterFactory.Options options = default) =>
        Assert.Same(rig, Finish(done => Factory.Retrofit(rig, options with { Definition = record, Assembled = done })));

    private KinloCharacter Finish(Action<Action<KinloCharacterDefinition, KinloCharacter>> start)
    {
        KinloCharacter? finished = null;
        // The captured variable works whether the callback comes inside start or only some frames
        // later.
        start((_, rig) => finished = rig);
        Host.StepUntil(() => finished is not null);
        return finished!;
    }
}
