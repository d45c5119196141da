namespace Nestwick.Studio;

/// <summary>The creator: the scene in which a child makes a friend.</summary>
internal static class CreatorChapter
{
    public static void Write(Book book)
    {
        var room = new DressingRoom();
        CreatorService.Add(book, room);
        book.Content(ShellChapter.ContentName).AddScene("Creator", room.Root);
    }
}
