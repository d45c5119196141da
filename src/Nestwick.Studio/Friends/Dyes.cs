using System.IO;
using System.Text.Json;
using VantoKinlo.Colors;
using VantoKinlo.Identifiers;

namespace Nestwick.Studio;

/// <summary>The swatches of <c>creator/palettes.json</c>, and the appliers that turn a mesh's marker colours into them.</summary>
internal sealed class Dyes
{
    private const int SkinOffset = 4, HairOffset = 6;

    /// <summary>The cloth that goes with each, where a garment has two colours.</summary>
    private static readonly Dictionary<string, string> s_Partners = new()
    {
        ["tomato"] = "blue",
        ["honey"] = "lagoon",
        ["lagoon"] = "honey",
        ["blue"] = "rose",
        ["plum"] = "honey",
        ["rose"] = "plum",
        ["cocoa"] = "lagoon",
        ["leaf"] = "honey",
        ["night"] = "rose",
    };

    private readonly OrderedDictionary<string, OrderedDictionary<string, string[]>> m_Page =
        JsonSerializer.Deserialize<OrderedDictionary<string, OrderedDictionary<string, string[]>>>(
            File.ReadAllText(System.IO.Path.Combine(BuildNotes.Get("ArtFolder"), "creator", "palettes.json"))) ?? [];

    private readonly Material m_Swap = new(Shader.ColorSwap);
    private readonly Shelves m_Shelves;

    public Dyes(Shelves shelves)
    {
        m_Shelves = shelves;
        Skins = Palette("skin", m_Page["skin"].Keys.Select(name => Swatch($"skin.{name}", Shades("skin", name))));
        Hairs = Palette("hair", m_Page["hair"].Keys.Select(name => Swatch($"hair.{name}", Shades("hair", name))));
        Chairs = Palette("wheelchair", m_Page["wheelchair"].Keys.Select(name => Swatch($"wheelchair.{name}", Shades("wheelchair", name))));
        Cloths = Palette("cloth", m_Page["cloth"].Keys.Select(name => Cloth(name)));

        Rgba[] standIns = [new(1f, 0f, 0f, CharacterColorRemapInfo.DefaultAlpha), new(0.5f, 0f, 0f, CharacterColorRemapInfo.DefaultAlpha)];
        LikeHair = Swatch("like.hair", standIns, ColorSwatchInfo.SwatchEntryType.CharacterColorRemap);
        shelves.Book.AddResource(CharacterColorRemapUtil.ResourcePath, new CharacterColorRemapInfo
        {
            m_ColorEntries = [.. standIns.Select((color, channel) => new CharacterColorRemapInfo.ColorRemapEntry
            {
                m_OriginalColor = color,
                m_SwatchCharacterProperty = Hair,
                m_SwatchChannelIndex = channel,
            })],
        });
    }

    /// <summary>The property that names a swatch of <see cref="Skins"/>.</summary>
    public CharacterPropertyIdentifierInfo Skin { get; } = Shelves.Id<CharacterPropertyIdentifierInfo>("skin");

    /// <summary>The property that names a swatch of <see cref="Hairs"/>.</summary>
    public CharacterPropertyIdentifierInfo Hair { get; } = Shelves.Id<CharacterPropertyIdentifierInfo>("hair");

    /// <summary>The property that names a part's own swatch.</summary>
    public PartPropertyIdentifierInfo PartColors { get; } = Shelves.Id<PartPropertyIdentifierInfo>("colors");

    public ColorPaletteInfo Skins { get; }

    public ColorPaletteInfo Hairs { get; }

    public ColorPaletteInfo Cloths { get; }

    public ColorPaletteInfo Chairs { get; }

    /// <summary>The swatch that comes to whatever the character's hair is.</summary>
    public ColorSwatchInfo LikeHair { get; }

    public static ColorPaletteInfo Palette(string id, params IEnumerable<ColorSwatchInfo?> swatches) =>
        new() { Name = id, m_Identifier = id, m_Swatches = [.. swatches] };

    /// <summary>A cloth with its partner, or with another trim.</summary>
    public ColorSwatchInfo Cloth(string name, string? trim = null) => Swatch(
        trim is null || trim == s_Partners[name] ? $"cloth.{name}" : $"cloth.{name}-{trim}",
        [.. Shades("cloth", name), .. Shades("cloth", trim ?? s_Partners[name])]);

    /// <summary>The cloths, one of them first, under a costume's own names, or the creator offers it in the clothes' colour.</summary>
    public ColorPaletteInfo Costume(string name, string first) => Palette(
        $"costume.{name}",
        m_Page["cloth"].Keys.Prepend(first).Distinct().Select(cloth => Swatch($"{name}.{cloth}", Shades("cloth", cloth))));

    /// <summary>The usual markers of a part's own colours; turned about, its trim takes the first two channels.</summary>
    public Rgba[] ClothMarkers(bool isTurned = false) =>
        isTurned ? [.. Markers("two"), .. Markers("one")] : [.. Markers("one"), .. Markers("two")];

    /// <summary>The marker colours of a family, such as "chair": base and shade.</summary>
    public Rgba[] Markers(string family) => Shades("markers", family);

    /// <summary>A colour of a palette: base and shade.</summary>
    public Rgba[] Shades(string palette, string name) => [.. m_Page[palette][name].Select(Rgba.Parse)];

    /// <summary>Has the skin and the hair in a tree's meshes, and a part's own colours, drawn as the record says.</summary>
    /// <param name="top">The tree, with all its drawings.</param>
    /// <param name="own">The markers of the part's own channels, and the swatch that shows unless a record names another.</param>
    public Sketch Dye(Sketch top, (Rgba[] Markers, ColorSwatchInfo Swatch)? own = null)
    {
        var renderers = top.Object.GetAllInChildren<MeshRenderer>();
        Apply(top, Skin, Markers("skin"), SkinOffset, Showing(Markers("skin")));
        Apply(top, Hair, Markers("hair"), HairOffset, Showing(Markers("hair")));
        if (own is not var (markers, swatch) || Showing(markers) is not [_, ..] dyed) return top;
        top.With<ColorSwatchKinloPartProperty>(it => (it.m_PropertyIdentifier, it.m_Swatch) = (PartColors, swatch));
        return Apply(top, PartColors, markers, 0, dyed);

        List<MeshRenderer> Showing(Rgba[] wanted) =>
            renderers.FindAll(renderer => renderer.Mesh?.Colors.ContainsAny([.. wanted.Select(color => (Rgba32)color)]) ?? false);
    }

    /// <summary>Has the skin drawn as the record says in a renderer that gets its meshes only in the game.</summary>
    public Sketch DyeSkin(Sketch top, MeshRenderer renderer) => Apply(top, Skin, Markers("skin"), SkinOffset, [renderer]);

    private Sketch Apply(Sketch top, PropertyIdentifierInfo property, Rgba[] markers, int offset, List<MeshRenderer> renderers)
    {
        foreach (var renderer in renderers) renderer.SharedMaterial = m_Swap;
        return renderers.Count == 0 ? top : top.With<ColorSwatchApplier>(applier =>
        {
            (applier.m_ColorSwatchPropertyIdentifier, applier.m_MeshColorSwapOffset) = (property, offset);
            applier.m_Renderers = [.. renderers];
            applier.m_ChannelTargets = [.. markers.Select((marker, channel) =>
                new ColorSwatchApplier.ColorSwatchChannelTarget { m_MeshColor = marker, m_SwatchChannelIndex = channel })];
        });
    }

    private ColorSwatchInfo Swatch(string id, Rgba[] colors, ColorSwatchInfo.SwatchEntryType type = default) =>
        m_Shelves.Once(id, "Swatches", () => new ColorSwatchInfo
        {
            m_Identifier = id,
            m_Entries = [.. colors.Select(color => new ColorSwatchInfo.SwatchEntry { m_Color = color, m_SwatchEntryType = type })],
        });
}
