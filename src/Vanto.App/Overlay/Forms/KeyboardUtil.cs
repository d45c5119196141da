namespace VantoStore;

/// <summary>Measures the keyboard on the screen.</summary>
public static class KeyboardUtil
{
    /// <summary>What it covers, in canvas units from the top; 0 high while there is none, as always on a desktop.</summary>
    public static Rect GetVirtualKeyboardRect(float canvasScaleFactor)
    {
        var height = ScreenKeyboard.Shown?.Height ?? 0f;
        return new(new Vector2(0f, Display.Height - height) / canvasScaleFactor, new Vector2(Display.Width, height) / canvasScaleFactor);
    }
}
