using System.IO;
using VantoLocalization;

namespace Nestwick.Studio;

/// <summary>The string tables, one for each folder of language files in content/texts, and the settings that list them.</summary>
internal static class TextsChapter
{
    public static void Write(Book book) => Write(book, BuildNotes.Get("TextsFolder"));

    /// <exception cref="ContentException">A file is one that the game would pass over in silence.</exception>
    public static void Write(Book book, string folder)
    {
        var tables = Directory.GetFiles(folder, "*.json", SearchOption.AllDirectories)
            .Order(StringComparer.Ordinal)
            .GroupBy(file => Path.GetRelativePath(folder, Path.Combine(file, "..")).Replace('\\', '/'))
            .Select(files => AddTable(book, files.Key, files));
        book.AddResource(LocalizationSettings.ResourcePath, new LocalizationSettings { LocalizedStringReferences = [.. tables] });
    }

    /// <summary>The table at a path, for chapters that refer to it; this one fills it.</summary>
    public static LocalizedStringReference Table(Book book, string path) => book.Once(path, () => new LocalizedStringReference());

    private static LocalizedStringReference AddTable(Book book, string path, IEnumerable<string> files)
    {
        var table = Table(book, path);
        table.SetEntries([.. files.Select(file => AddLanguage(book, path, file))]);
        book.AddResource(path, table);
        return table;
    }

    private static (string Identifier, string? Guid) AddLanguage(Book book, string tablePath, string file)
    {
        var language = Path.GetFileNameWithoutExtension(file);
        if (!Language.IsValid(language)) throw new ContentException($"{file} is not named after a language, like de or pt-BR.");
        return (language, book.AddResource($"{tablePath}/{language}", new TextData(Read(file))).Guid);
    }

    private static string Read(string file)
    {
        var text = File.ReadAllText(file);
        try
        {
            var entries = PlainJson.Read<LocalizedStringDictionary.Json>(text).localizedStrings
                ?? throw new FormatException("It has no list \"localizedStrings\".");
            if (entries.CountBy(entry => entry.key ?? "").FirstOrDefault(count => count.Key == "" || count.Value > 1).Key is { } key)
                throw new FormatException(key == "" ? "An entry has no key." : $"The key \"{key}\" is there twice.");
            return text;
        }
        catch (FormatException exception)
        {
            throw new ContentException($"{file} is no string table. {exception.Message}");
        }
    }
}
