/*
 * Draws the flow buttons and the popups that choose made-up replies. The constructor builds the
 * popups once and Draw lays them out, while DrawOver gives the same popups a second pass outside
 * the container. Buttons run the actions that StoreOpeners.Install registered, so that must come
 * first.
 */
using VantoDebug;

namespace VantoStore.Dev;

/// <summary>The developers' page with a button for each of the <see cref="StoreOpeners"/>, and the choice of made-up replies.</summary>
internal sealed class StorePage
{
    private const int ButtonsInARow = 6, ChoicesInARow = 2;

    private readonly List<(string Label, Popup Popup)> m_Choices = [];

    public StorePage()
    {
        AddChoice("Newest version", ["Server", nameof(UpdateVersionFlow.NoUpdate), nameof(UpdateVersionFlow.UpdateAvailable)], 0, picked =>
        {
            // Only ConfigModel takes a mock flow; with any other config, or no facade, the pick
            // changes nothing.
            if (StandaloneStore.Facade?.StoreModel?.Config is not ConfigModel config) return;
            // The numbers are positions in the entries above: 1 is NoUpdate, 2 is UpdateAvailable,
            // and 0, "Server", clears the mock.
            config.MockFlow = picked switch { 1 => UpdateVersionFlow.NoUpdate, 2 => UpdateVersionFlow.UpdateAvailable, _ => null };
            config.ClearData();
        });
        foreach (var mock in MockChoice.Mocks)
        {
            string[] entries = [mock == typeof(MockAccountModel) ? "Server" : "Default", .. MockChoice.PresetsOf(mock)];
            // A stored name that is not among the entries gives -1, which is raised to 0, the
            // entry for no preset.
            var selected = Math.Max(Array.IndexOf(entries, MockChoice.Get(mock)), 0);
            AddChoice(mock.Name, entries, selected, picked => MockChoice.Set(mock, picked == 0 ? null : entries[picked]));
        }
    }

    public void Draw(DevUI.DevUIPage page)
    {
        if (StandaloneStore.IsOverlayOpen) GuiLayout.Label("A view is open. Flows open only once it has gone.");
        // Covers the flow buttons only; it is switched back on below so that the popups can be
        // used while a view is open.
        Gui.Enabled = !StandaloneStore.IsOverlayOpen;
        foreach (var openers in StoreOpeners.All.Chunk(ButtonsInARow))
        {
            using var row = GuiLayout.Row();
            foreach (var (name, _) in openers)
            {
                if (!GuiLayout.Button(name)) continue;
                DevUI.Instance.Hide();
                DeveloperLinks.Openers[name]();
            }
        }

        Gui.Enabled = true;
        foreach (var choices in m_Choices.Chunk(ChoicesInARow))
        {
            using var row = GuiLayout.Row();
            foreach (var (label, popup) in choices)
            {
                GuiLayout.Label(label, size: new(Width: 320f));
                popup.DrawInLayout(page.LastRect, page.Scroller);
            }
        }
    }

    public void DrawOver(DevUI.DevUIPage page)
    {
        foreach (var (_, popup) in m_Choices) popup.DrawOutsideContainer(page.LastRect, page.Scroller);
    }

    private void AddChoice(string label, string[] entries, int selected, Action<int> pick)
    {
        var popup = DevUI.Instance.Styles.MakePopup(entries, width: 260f);
        // Set before the handler is attached, so showing the stored choice cannot count as a pick.
        popup.SelectedIndex = selected;
        popup.OnSelectionDidChange += (_, picked) => pick(picked);
        m_Choices.Add((label, popup));
    }
}
