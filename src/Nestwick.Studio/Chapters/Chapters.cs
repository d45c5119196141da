namespace Nestwick.Studio;

/// <summary>Everything that writes content, in the order in which it does. New content is a new line here.</summary>
public static class Chapters
{
    private static readonly Action<Book>[] s_All =
    [
        ProductChapter.Write,
        TextsChapter.Write,
        ShellChapter.Write,
        OverlayChapter.Write,
        DevToolsChapter.Write,
        MomentsChapter.Write,
        PhotoChapter.Write,
        SchoolChapter.Write,
        CreatorChapter.Write,
    ];

    /// <summary>Makes the whole book.</summary>
    public static Book WriteAll()
    {
        var book = new Book();
        foreach (var write in s_All) write(book);
        return book;
    }
}
