using Nestwick.Desktop;
using VantoLocalization;
using VantoStore;
using VantoStore.Dev;

namespace Tests.Game;

/// <summary>Every template of a view, as the developers' scene shows it.</summary>
public sealed class ViewTemplatesTests : RoadTest
{
    public static TheoryData<string> Languages => [.. Language.DefaultLanguages.Select(language => language.Identifier)];

    [Theory]
    [MemberData(nameof(Languages))]
    public void Every_view_shows_its_whole_text_inside_its_frame(string language)
    {
        StartUp.Begin("Dev/Views");
        StoreLocalizationViewController.SetLanguage(new(language));
        Host.Step(3);
        var (tool, faults) = (World.FindFirst<StoreLocalizationViewController>()!, new List<string>());
        Host.Press(KeyboardKey.Space);

        for (var left = tool.m_Views.Length; left > 0; left--)
        {
            Host.Press(KeyboardKey.Right);
            Host.Step(4);
            for (var pages = tool.View!.NumberOfPages; pages > 0; pages--)
            {
                Host.Step(tool.View is TitleView ? 90 : 2);
                Host.TakePicture();
                faults.AddRange(FaultsOf(tool.View).Select(fault => $"{tool.View.Object.Name}: {fault}"));
                Host.Press(KeyboardKey.Up);
                Host.Step(2);
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));
        Assert.True(tool.SpawnedViews.Count > StorePrefs.Instance.Views.m_ViewReferences.Count, "Not every view was shown.");
    }

    private static IEnumerable<string> FaultsOf(View view)
    {
        var cards = view.Object.GetAllInChildren<CanvasGraphic>().Where(part => part.Object.Name is "FormCard" or "MessageCard" or "Strip");
        var frame = cards.Select(card => InScene(card, card.Area.Rect)).DefaultIfEmpty(new(default, Display.Size)).First();
        var texts = view.Object.GetAllInChildren<CanvasText>().FindAll(text => text is { Enabled: true, Lines: [_, ..] }
            && text.GetInParents<CanvasInputField>()?.TextElement != text);
        foreach (var text in texts)
        {
            var (ink, room) = (InkOf(text), InScene(text, text.Area.Rect));
            if (ink.Width > room.Width + 1f || ink.Height > room.Height + 1f) yield return $"\"{text.Text}\" overflows its box";

            // What scrolls may lie above and below the card.
            var top = text.GetInParents<CanvasScrollView>() is null ? ink : ink with { Y = frame.Center.Y, Height = 0f };
            if (!frame.Contains(top.Min - new Vector2(12f, 0f)) || !frame.Contains(top.Max + new Vector2(12f, 0f)))
                yield return $"\"{text.Text}\" leaves the frame";
            var letters = Rect.Around(ink.Center, ink.Size - new Vector2(2f, 12f));
            if (texts.Find(other => other != text && InkOf(other).Overlaps(letters)) is { } hit)
                yield return $"\"{text.Text}\" runs into \"{hit.Text}\"";
        }
    }

    /// <summary>The pixels that the lines of a text take.</summary>
    private static Rect InkOf(CanvasText text)
    {
        var (lines, box) = (text.Lines.ToArray(), text.Area.Rect);
        var size = new Vector2(lines.Max(line => line.Width), lines.Sum(line => line.Height));
        return InScene(text, new(box.Min + (box.Size - size) * text.Alignment.ToShares(), size));
    }

    private static Rect InScene(CanvasPart part, Rect local)
    {
        return Rect.FromMinMax(PixelAt(local.Min), PixelAt(local.Max));

        Vector2 PixelAt(Vector2 point) => part.GetInParents<Canvas>()!.SceneToScreen(part.Transform.PointToScene(point.WithZ(0f)));
    }
}
