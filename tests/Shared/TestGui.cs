namespace Tests;

/// <summary>Reads and works the immediate-mode GUI as a person would: by the texts that it shows.</summary>
public static class TestGui
{
    /// <summary>The texts of the last repaint, from the back to the front.</summary>
    public static List<string> Texts => [.. GuiPass.Current.Picture.Texts.Select(shown => shown.Text)];

    /// <summary>The pixel in the middle of a text; of several, the frontmost unless another is asked for.</summary>
    public static Vector2 PixelOf(string text, Index? which = null)
    {
        var found = GuiPass.Current.Picture.Texts.Where(shown => shown.Text == text).ToList();
        Assert.True(found.Count > 0, $"\"{text}\" is not among: {string.Join(" | ", Texts)}");
        return found[which ?? ^1].Pixels.Center;
    }

    /// <summary>Clicks on each of some texts in turn.</summary>
    public static void Click(this HeadlessHost host, params ReadOnlySpan<string> texts)
    {
        foreach (var text in texts) host.Click(PixelOf(text));
    }

    /// <summary>Clicks on a pixel, and runs the two frames that this takes.</summary>
    public static void Click(this HeadlessHost host, Vector2 pixel)
    {
        host.PressMouse(pixel).Release();
        host.Step(2);
    }
}
