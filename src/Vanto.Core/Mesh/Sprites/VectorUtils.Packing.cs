namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    private const float AtlasColumnHeight = 1024f;

    /// <summary>Stacks rectangles into columns as they come, without gaps, and numbers their fills from 1.</summary>
    public static List<PackRectItem> PackRects(IList<(IFill? Fill, Vector2 Size)> fillSizes, out Vector2 atlasDims)
    {
        var (items, rows) = (new List<PackRectItem>(), new Dictionary<IFill, int>());
        var (cursor, columnWidth, columnHeight) = (Vector2.Zero, 0f, AtlasColumnHeight);
        atlasDims = Vector2.Zero;
        foreach (var (fill, size) in fillSizes)
        {
            if (cursor.Y + size.Y > columnHeight)
            {
                columnHeight = MathF.Max(columnHeight, size.Y);
                (cursor, columnWidth) = (new(cursor.Y == 0f ? cursor.X : cursor.X + columnWidth, 0f), 0f);
            }

            if (fill is not null) rows.TryAdd(fill, rows.Count + 1);
            items.Add(new(cursor, size, Rotated: false, fill, fill is null ? 0 : rows[fill]));
            atlasDims = Vector2.Max(atlasDims, cursor + size);
            (cursor.Y, columnWidth) = (cursor.Y + size.Y, MathF.Max(columnWidth, size.X));
        }

        return items;
    }

    /// <summary>Copies texels into others from a place on; rotated, each row becomes a column.</summary>
    public static void BlitRawTexture(RawTexture src, RawTexture dest, int destX, int destY, bool rotate)
    {
        for (var y = 0; y < src.Height; y++)
        {
            var row = src.Rgba.AsSpan(y * src.Width, src.Width);
            if (!rotate) row.CopyTo(dest.Rgba.AsSpan((destY + y) * dest.Width + destX));
            else for (var x = 0; x < row.Length; x++) dest.Rgba[(destY + x) * dest.Width + destX + y] = row[x];
        }
    }

    /// <summary>The smallest power of two that is not below a number; 0 for one below 1.</summary>
    public static int NextPOT(int v) => v < 1 ? 0 : (int)BitOperations.RoundUpToPowerOf2((uint)v);

    /// <summary>Exchanges x and y.</summary>
    public static void SwapXY(ref Vector2 v) => v = new(v.Y, v.X);
}
