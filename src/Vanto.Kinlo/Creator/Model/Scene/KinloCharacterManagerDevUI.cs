using VantoDebug;
using VantoKinlo.Creator.Outfits;
using VantoKinlo.Storage;
using VantoUtils;

namespace VantoKinlo.Creator;

/// <summary>A page of the developer overlay that moves the creator's date, and erases its characters and its memory of them.</summary>
public sealed class KinloCharacterManagerDevUI : Component
{
    private const int SmallestLegible = 11;

    private static readonly Rgba s_Valid = new(1f, 0.92f, 0.016f), s_Invalid = new(1f, 0f, 0f);

    private string DateEntryText { get; set; } = "";

    private bool IsShowingDatesSection { get; set; }

    private bool IsShowingMomentsSection { get; set; }

    private bool IsShowingSaveFileSection { get; set; }

    private GuiStyle ButtonStyle => field ??= Gui.Skin.Button with { FixedHeight = 50f, FixedWidth = 300f };

    private GuiStyle InfoStyle => field ??= Gui.Skin.Label with { FontSize = Math.Max(Gui.Skin.Label.FontSize - 4, SmallestLegible) };

    private GuiStyle LabelStyle => field ??= Gui.Skin.Label with { FixedWidth = 150f };

    private GuiStyle SubtitleStyle => field ??= Gui.Skin.Label with { FontSize = 14, TextColor = new(0.8f, 0.5f, 0.75f) };

    /// <summary>Draws the page.</summary>
    public void OnDrawDevUIPage(DevUI.DevUIPage page)
    {
        IsShowingDatesSection = DrawSection("Dates", IsShowingDatesSection, DrawDates);
        IsShowingSaveFileSection = DrawSection("Save Files", IsShowingSaveFileSection, DrawSaveFiles);
        IsShowingMomentsSection = DrawSection("Moments", IsShowingMomentsSection, DrawMoments);
    }

    private static bool DrawSection(string name, bool isOpen, Action drawControls)
    {
        GuiLayout.Space(10f);
        using var box = GuiLayout.Column(Gui.Skin.Box);
        using (GuiLayout.Row())
        {
            isOpen = GuiLayout.Toggle(isOpen, isOpen ? name : $"Show {name}", Gui.Skin.Button);
            GuiLayout.FlexibleSpace();
        }
        if (isOpen) drawControls();
        return isOpen;
    }

    private void DrawDates()
    {
        GuiLayout.Label("Release Date", SubtitleStyle);
        var (isValid, untinted) = (DateTimeUtil.TryParse(DateEntryText, out var date), Gui.Color);
        ReleaseAfterOutfitFilter.TestingCurrentDateTime = isValid ? date : default;
        if (DateEntryText.Length > 0) Gui.Color = isValid ? s_Valid : s_Invalid;
        using (GuiLayout.Row()) DrawDate("Creator Will Use", ReleaseAfterOutfitFilter.TestingCurrentDateTime, "Current date/time");
        using (GuiLayout.Row())
        {
            GuiLayout.Label("Override Date", LabelStyle);
            DateEntryText = GuiLayout.TextField(DateEntryText);
            Gui.Color = untinted;
            if (GuiLayout.Button("X", size: new(Width: 25f))) DateEntryText = "";
        }

        GuiLayout.Label("Last Opened Creator", SubtitleStyle);
        using (GuiLayout.Row())
        {
            DrawDate("Saved value", CharacterCreatorUtil.GetLastSessionDateTime(), "n/a");
            if (GuiLayout.Button("Clear", size: new(Width: 60f))) CharacterCreatorUtil.ClearLastSessionDateTime();
        }
    }

    private void DrawDate(string label, DateTime date, string none)
    {
        GuiLayout.Label(label, LabelStyle);
        GuiLayout.Label(date == default ? none : DateTimeUtil.ToString(date));
    }

    private void DrawSaveFiles()
    {
        GuiLayout.Label(
            "Erase the saved character definitions.  You will need to exit the character manager to see the effect.", InfoStyle);
        if (!GuiLayout.Button("Erase Character Save Files", ButtonStyle)) return;
        for (var slot = 0; slot < CharacterCreatorUtil.SlotCount; slot++) KinloCharacterStorage.Delete(slot, null);
    }

    private void DrawMoments()
    {
        GuiLayout.Label(
            "The Character Creator keeps copies of the characters and when they were saved to determine when to send (and not send) "
            + "new Moments.",
            InfoStyle);
        GuiLayout.Label(
            "Clearing this history will ensure a Moment is created the next time each character leaves the Creator.", InfoStyle);
        if (GuiLayout.Button("Clear Creator Moment History", ButtonStyle)) CreatorMomentsController.ClearHistory();
    }
}
