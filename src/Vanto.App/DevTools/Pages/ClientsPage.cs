/*
 * Draws one toggle for each client, green if enabled and red if not, and writes the toggle's
 * answer straight back to the client.
 */
namespace VantoDebug;

/// <summary>The page "External": a switch for each floating window.</summary>
internal static class ClientsPage
{
    private static readonly Rgba s_On = new(0.45f, 1f, 0.45f);
    private static readonly Rgba s_Off = new(1f, 0.5f, 0.5f);

    public static void Draw(List<DevUI.DebugGuiClient> clients)
    {
        if (clients.Count == 0) GuiLayout.Label("No debug clients were added.");

        // The tint applies to everything drawn later, so the caller's colour is put back after the
        // loop.
        var color = Gui.Color;
        for (var i = 0; i < clients.Count; i++)
        {
            Gui.Color = clients[i].IsEnabled ? s_On : s_Off;
            clients[i].IsEnabled = GuiLayout.Toggle(clients[i].IsEnabled, clients[i].Name, Gui.Skin.Button);
        }

        Gui.Color = color;
    }
}
