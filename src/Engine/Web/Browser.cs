using System.ComponentModel;
using System.Diagnostics;

namespace Engine;

/// <summary>Opens pages in the player's browser. Headless, it only notes them.</summary>
public static class Browser
{
    private static readonly PerRun<List<string>> s_Opened = new(() => []);

    /// <summary>The addresses opened in this run.</summary>
    public static IReadOnlyList<string> Opened => s_Opened.Value;

    /// <summary>Opens an http or https address; anything else could start a program, and is refused with a warning.</summary>
    public static bool Open(string? address)
    {
        if (WebAddress.Parse(address) is not { } page)
        {
            Log.Warning("Refused to open an address that is neither http nor https.");
            return false;
        }

        try
        {
            if (!Host.IsSandboxed) Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true })?.Dispose();
            s_Opened.Value.Add(page.AbsoluteUri);
            return true;
        }
        catch (Win32Exception)
        {
            Log.Warning($"Found no browser to open a page of {page.Host}.");
            return false;
        }
    }
}
