using static VantoKinlo.Colors.CharacterColorRemapInfo;

namespace VantoKinlo.Colors;

/// <summary>Asks the game's one <see cref="CharacterColorRemapInfo"/>; without it, every colour is itself.</summary>
public static class CharacterColorRemapUtil
{
    /// <summary>Where the table lies among the packaged resources.</summary>
    public const string ResourcePath = "VantoKinlo/Factory/CharacterColorRemap";

    private static readonly PerRun<CharacterColorRemapInfo?> s_Table = new();

    private static CharacterColorRemapInfo? Table
    {
        get
        {
            var table = s_Table.Value ??= Packaged.Load<CharacterColorRemapInfo>(ResourcePath);
            if (table is null) Log.Error($"Failed to load {nameof(CharacterColorRemapInfo)} Resource from {ResourcePath}");
            return table;
        }
    }

    /// <inheritdoc cref="CharacterColorRemapInfo.TryGetColorRemapping"/>
    public static bool TryGetColorRemapping(Rgba color, out ColorRemapEntry entry)
    {
        entry = default;
        return Table is { } table && table.TryGetColorRemapping(color, out entry);
    }

    /// <inheritdoc cref="CharacterColorRemapInfo.GetRemappedColor"/>
    public static Rgba GetRemappedColor(Rgba color, KinloCharacterDefinition? definition) =>
        Table?.GetRemappedColor(color, definition) ?? color;

    /// <summary>What a swatch comes to on a character.</summary>
    public static ColorSwatch CreateRemappedSwatch(IColorSwatch sourceSwatch, KinloCharacterDefinition? definition) =>
        new(Array.ConvertAll(sourceSwatch.Colors, color => GetRemappedColor(color, definition)));

    /// <summary>The table's entries; null without a table.</summary>
    public static IReadOnlyList<ColorRemapEntry>? GetAllEntries() => Table?.ColorEntries;
}
