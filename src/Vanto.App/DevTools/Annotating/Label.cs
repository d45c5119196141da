namespace VantoDebug;

/// <summary>Writes into the scene for one frame, but only in a game that was started for a developer.</summary>
public static class Label
{
    private static readonly PerRun<TextRenderer> s_Renderer = new(() => new());

    private static TextRenderer? Renderer => Debug.isDebugBuild ? s_Renderer.Value : null;

    /// <summary>Writes in white.</summary>
    public static void Draw(string text, Vector3 position) => Draw(text, position, Rgba.White);

    /// <summary>Writes at a point.</summary>
    public static void Draw(string text, Vector3 position, Rgba color, float size = 1f) => Renderer?.Draw(text, position, color, size);

    /// <summary>Writes along the x axis of a placement.</summary>
    public static void Draw(string text, in Affine placement, Rgba color) => Renderer?.Draw(text, placement, color);
}
