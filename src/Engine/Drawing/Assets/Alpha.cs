namespace Engine;

/// <summary>Moves pixels between plain colours, as the game and files have them, and colours times alpha, as blending wants them.</summary>
internal static class Alpha
{
    public static void MultiplyIn(Span<Rgba32> pixels)
    {
        foreach (ref var p in pixels)
        {
            if (p.A != 255) p = new(Times(p.R, p.A), Times(p.G, p.A), Times(p.B, p.A), p.A);
        }

        static byte Times(int value, int alpha) => (byte)((value * alpha + 127) / 255);
    }

    public static void DivideOut(Span<Rgba32> pixels)
    {
        foreach (ref var p in pixels)
        {
            if (p.A is not (0 or 255)) p = new(Over(p.R, p.A), Over(p.G, p.A), Over(p.B, p.A), p.A);
        }

        static byte Over(int value, int alpha) => (byte)Math.Min((value * 255 + alpha / 2) / alpha, 255);
    }
}
