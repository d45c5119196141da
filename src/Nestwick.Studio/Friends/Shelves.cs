using VantoCore.Depth;
using VantoKinlo.Content;
using VantoKinlo.Identifiers;
using VantoKinlo.Rigs;

namespace Nestwick.Studio;

/// <summary>Puts everything that a record can name into the book and the catalogs, each once.</summary>
/// <remarks>The ids are plain words, and fixed for ever once a child has saved a character with them.</remarks>
internal sealed class Shelves
{
    private const int PlaysetPriority = 10;

    private readonly KinloResourceCatalogInfo m_Catalog = new();
    private readonly OrderedDictionary<string, Asset> m_Assets = [];
    private readonly OrderedDictionary<string, SlotIdentifierInfo> m_Slots = [];

    public Shelves(Book book)
    {
        Book = book;
        book.AddResource(KinloAssetCatalog.DefaultResourceCatalogResourcePath, m_Catalog);
    }

    public Book Book { get; }

    /// <summary>The catalog by which a playset gets bodies, hats and wheelchairs as pieces.</summary>
    public KinloRemapCatalogInfo Pieces { get; } = new() { Name = "Playset pieces", m_SearchPriority = PlaysetPriority };

    /// <summary>Every part so far.</summary>
    public IEnumerable<PartInfo> Parts => m_Assets.Values.OfType<PartInfo>();

    public static T Id<T>(string id) where T : IdentifierInfo, new() => new() { Name = id, m_Identifier = id };

    public SlotIdentifierInfo Slot(string id) => m_Slots.GetValueOrDefault(id) ?? (m_Slots[id] = Id<SlotIdentifierInfo>(id));

    /// <summary>The asset of an id, made and listed when it is first asked for.</summary>
    public T Once<T>(string id, string folder, Func<T> make) where T : Asset
    {
        if (m_Assets.TryGetValue(id, out var known)) return (T)known;
        var asset = make();
        m_Catalog.m_Entries.Add(new() { m_Identifier = id, m_Guid = Book.AddResource($"VantoKinlo/{folder}/{id}", asset).Guid });
        m_Assets[id] = asset;
        return asset;
    }

    /// <summary>The part of an id with its template, and with a second one for playsets if it is a piece there.</summary>
    public PartInfo Part(string id, Func<Sketch> plain, Func<Sketch>? piece = null) => Once(id, "Parts", () =>
    {
        var part = new PartInfo { m_Identifier = id };
        part.m_TemplateGuid = Add("Templates", plain(), part);
        if (piece is not null) Pieces.m_Entries.Add(new() { m_Identifier = part, m_NewPartGuid = Add("Pieces", piece(), part) });
        return part;
    });

    private string? Add(string folder, Sketch sketch, PartInfo part)
    {
        if (sketch.Object.Get<Layer>() is null) sketch.With<Layer>();
        var template = sketch.With<KinloPart>(it => it.m_Identifiable = part).Build();
        template.Name = part.Identifier ?? "";

        // Switched off, a copy does not wake for the moment that it lies outside its rig.
        template.SetActive(false);
        return Book.AddResource($"VantoKinlo/{folder}/{part.Identifier}", template).Guid;
    }
}
