namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    /// <summary>The colour at a place along sorted stops, which go on beyond their ends; white without any.</summary>
    public static Rgba SampleGradient(GradientStop[]? stops, float u)
    {
        if (stops is not [_, ..]) return Rgba.White;
        var next = Array.FindIndex(stops, stop => stop.StopPercentage > u);
        if (next <= 0) return (next == 0 ? stops[0] : stops[^1]).Color;

        var (from, to) = (stops[next - 1], stops[next]);
        var length = to.StopPercentage - from.StopPercentage;
        return length > Epsilon ? Rgba.Lerp(from.Color, to.Color, (u - from.StopPercentage) / length) : from.Color;
    }

    /// <summary>Where a ray with a direction of length 1 first meets the unit circle.</summary>
    public static Vector2 RayUnitCircleFirstHit(Vector2 rayStart, Vector2 rayDir)
    {
        var nearest = -Vector2.Dot(rayStart, rayDir);
        var half = MathF.Sqrt(nearest * nearest - rayStart.LengthSquared() + 1f);
        return rayStart + rayDir * (nearest - half < 0f ? nearest + half : nearest - half);
    }

    /// <summary>The place along a radial gradient of a point in the unit square: 0 at the focus, 1 on the inscribed circle.</summary>
    public static float RadialAddress(Vector2 uv, Vector2 focus)
    {
        var away = (uv - new Vector2(0.5f)) * 2f - focus;
        var reach = RayUnitCircleFirstHit(focus, away.Normalized()) - focus;
        return MathF.Abs(reach.X) > Epsilon ? away.X / reach.X : MathF.Abs(reach.Y) > Epsilon ? away.Y / reach.Y : 0f;
    }

    /// <summary>A gradient over the unit square, as rows of texels.</summary>
    public static Rgba32[] RasterizeGradient(GradientFill gradient, int width, int height)
    {
        var texels = new Rgba32[width * height];
        if (gradient.Type is not (GradientFillType.Linear or GradientFillType.Radial)) return texels;

        for (var i = 0; i < texels.Length; i++)
        {
            var uv = new Vector2(Share(i % width, width), 1f - Share(i / width, height));
            var along = gradient.Type == GradientFillType.Linear ? uv.X : RadialAddress(uv, gradient.RadialFocus);
            texels[i] = SampleGradient(gradient.Stops, along);
        }

        return texels;
    }

    /// <summary>A gradient's colours from 0 to 1, as one row of texels.</summary>
    public static Rgba32[] RasterizeGradientStripe(GradientFill gradient, int width) =>
        [.. Enumerable.Range(0, width).Select(x => (Rgba32)SampleGradient(gradient.Stops, Share(x, width)))];

    private static float Share(int texel, int count) => (float)texel / Math.Max(count - 1, 1);
}
