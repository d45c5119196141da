/*
 * Fills the packaged content and a scene catalog with part templates, and offers helpers that turn
 * short text entries into outfits, records and swatches. The constructor gathers most templates in
 * m_Entries and hands them to a KinloObjectCatalog at the end, while the long shirt goes through
 * the resource catalog. The outfit helpers get their parts from Parts, Wearing builds a record on
 * top of Plain, and PartsOf turns a finished rig back into text for comparison.
 */
using VantoCore.Depth;
using VantoKinlo;
using VantoKinlo.Colors;
using VantoKinlo.Content;
using VantoKinlo.Creator.Outfits;
using VantoKinlo.Identifiers;
using VantoKinlo.Rigs;

namespace Tests.Creator;

/// <summary>
/// A tiny wardrobe without pictures: two bodies, a few things to wear, a chair and three colours. The long shirt takes some frames to load.
/// </summary>
internal sealed class Dolls
{
    private readonly List<KinloObjectCatalog.ObjectRemapping> m_Entries = [];

    public Dolls()
    {
        var catalog = new KinloResourceCatalogInfo();
        MemoryContent.Packaged.Add(KinloAssetCatalog.DefaultResourceCatalogResourcePath, catalog);
        MemoryContent.Packaged.Add("VantoKinlo/Factory/CharacterColorRemap", new CharacterColorRemapInfo());
        AddTemplate("Small", "hat", "top", "cape");
        AddTemplate("Tall", "hat", "top", "cape");
        AddTemplate("Chair", "seat");
        foreach (var part in (string[])["Cap", "Crown", "Shirt", "Dress", "Cape"]) AddTemplate(part);
        // The long shirt is kept out of m_Entries on purpose. It is reached by guid, first the
        // PartInfo and then its template, and not through a direct reference to an object.
        var longShirt = Part("LongShirt");
        longShirt.m_TemplateGuid = TestContent.AddResource("LongShirt template", Template("LongShirt")).Guid;
        catalog.m_Entries.Add(new() { m_Identifier = "LongShirt", m_Guid = TestContent.AddResource("LongShirt", longShirt).Guid });
        // Must come after the AddTemplate calls, since the spread copies the entries as they are
        // now. Inside the lambda, catalog is the new component and not the resource catalog above.
        new SceneObject("Dolls").Author<KinloObjectCatalog>(catalog =>
            (catalog.m_RegisterOnEnable, catalog.m_ObjectRemappings) = (true, [.. m_Entries]));
    }

    /// <summary>
    /// One instance is shared by all coloured outfits, so tests must not change it. The order
    /// counts: swatch 0 is red, 1 is blue and 2 is cream.
    /// </summary>
    public static ColorPaletteInfo Palette { get; } = new()
    {
        m_Swatches = [Swatch("red", new(1f, 0f, 0f)), Swatch("blue", new(0f, 0f, 1f)), Swatch("cream", new(1f, 1f, 0.8f))],
    };

    /// <summary>
    /// Each call makes a new object, so two parts with the same id are tied together by their
    /// identifier text and not by reference.
    /// </summary>
    public static PartInfo Part(string id) => new() { Name = id, m_Identifier = id };

    public static SlotIdentifierInfo Slot(string id) => new() { m_Identifier = id };

    /// <summary>An outfit from entries like "hat=Cap", or "hat=" to empty the slot.</summary>
    public static OutfitInfo Plain(params string[] entries) =>
        new() { Name = entries.FirstOrDefault() ?? "", m_PlainOutfitParts = Parts<OutfitInfo.PlainOutfitPart>(entries) };

    /// <summary>
    /// Needs at least one entry, because the first also becomes the name; Plain accepts none and is
    /// then named with an empty text.
    /// </summary>
    public static ColoredPartOutfitCollectionInfo Colored(params string[] entries) => new()
    {
        Name = entries[0],
        m_Palette = Palette,
        m_PropertyIdentifier = new() { m_Identifier = "colors" },
        m_OutfitParts = Parts<ColoredOutfitCollectionInfo.PlainOutfitPart>(entries),
    };

    public static OutfitInfo Dated(string date, params string[] entries)
    {
        var outfit = Plain(entries);
        outfit.m_ReleaseAfter = date;
        return outfit;
    }

    /// <summary>
    /// The rig is the first part of the record and the clothes fill its slots: "Small" with
    /// "hat=Cap" gives Small with Cap in its hat slot.
    /// </summary>
    public static KinloCharacterDefinition Wearing(string rig, params string[] entries)
    {
        var definition = KinloCharacterDefinitionUtil.CreateEmptyRigDefinition(rig, null);
        KinloCharacterDefinitionUtil.UpdateDefinition(definition.Parts![0], OutfitUtil.GetDefinitions(Plain(entries)));
        return definition;
    }

    /// <summary>The ids of all parts of a rig, from the outside in.</summary>
    public static string PartsOf(SceneObject? rig) =>
        string.Join(' ', rig!.GetAllInChildren<KinloPart>(includeInactive: true).Select(part => part.Identifier));

    /// <summary>
    /// "hat=Cap" splits into hat and Cap, and "hat=" into hat and an empty text, which becomes a
    /// null part. An entry without the equals sign fails with an index error.
    /// </summary>
    private static T[] Parts<T>(string[] entries) where T : AuthoredOutfitPart, new() =>
        [.. entries.Select(entry => entry.Split('=')).Select(x => new T { m_Slot = Slot(x[0]), m_Part = x[1] == "" ? null : Part(x[1]) })];

    private static ColorSwatchInfo Swatch(string id, Rgba color) => new() { m_Identifier = id, m_Entries = [new() { m_Color = color }] };

    private static SceneObject Template(string id, params string[] slots)
    {
        var template = SceneObject.Asleep(id);
        template.Add<Layer>();
        template.Add<KinloPart>();
        foreach (var slot in slots)
        {
            var holder = new SceneObject(slot, template.Transform);
            holder.Add<Layer>();
            holder.Add<KinloSlot>().m_Identifier = Slot(slot);
        }
        return template;
    }

    /// <summary>
    /// The template is referenced directly by its entry, so no guid has to be resolved for it.
    /// </summary>
    private void AddTemplate(string id, params string[] slots) =>
        m_Entries.Add(new() { m_OriginalIdentifier = Part(id), m_NewObject = Template(id, slots) });
}
