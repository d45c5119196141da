namespace VantoVectorGraphics;

// The first columns of an atlas tell Shader.VectorGradient about one fill in each row.
public static partial class VectorUtils
{
    internal const int SettingsColumns = 3;

    /// <summary>Writes the rows of the white block and of each fill that the geometries use.</summary>
    public static void EncodeSettings(
        IEnumerable<Geometry> geoms, IReadOnlyDictionary<IFill, AtlasEntry> fills, RawTexture rawAtlasTex, Vector2 whiteTexelsScreenPos)
    {
        WriteSettingsRow(rawAtlasTex, 0, default, new((int)whiteTexelsScreenPos.X + 1, (int)whiteTexelsScreenPos.Y + 1, 1, 1));
        foreach (var fill in FillsOf(geoms))
        {
            if (fills.GetValueOrDefault(fill) is not { AtlasLocation: var place }) continue;
            WriteSettingsRow(rawAtlasTex, place.SettingIndex, KindOf(PaintOf(place), hasFocus: fill is GradientFill), place.Texels);
        }
    }

    /// <summary>Writes four numbers from 0 to 1 into a texel.</summary>
    public static void WriteRawFloat4Packed(RawTexture dest, float f0, float f1, float f2, float f3, int destX, int destY)
    {
        dest.Rgba[destX + destY * dest.Width] = new(Byte(f0), Byte(f1), Byte(f2), Byte(f3));

        static byte Byte(float share) => (byte)(Maths.Clamp01(share) * 255f + 0.5f);
    }

    /// <summary>Writes two whole numbers up to 65279 into a texel, each as two digits in base 255.</summary>
    public static void WriteRawInt2Packed(RawTexture dest, int v0, int v1, int destX, int destY) =>
        dest.Rgba[destX + destY * dest.Width] = new((byte)(v0 / 255), (byte)(v0 % 255), (byte)(v1 / 255), (byte)(v1 % 255));

    internal static VectorPicture.Paint PaintOf(PackRectItem entry) => new()
    {
        GradientType = (int)((entry.Fill as GradientFill)?.Type ?? GradientFillType.Linear),
        AddressMode = (int)((entry.Fill as GradientFill)?.Addressing ?? (entry.Fill as TextureFill)?.Addressing ?? AddressMode.Wrap),
        RadialFocus = (entry.Fill as GradientFill)?.RadialFocus ?? default,
        Location = entry.Texels,
    };

    /// <summary>The first texel of a row. The focus is turned over, as the texture coordinates are.</summary>
    internal static Vector4 KindOf(VectorPicture.Paint paint, bool hasFocus) => new(
        new Vector2(paint.GradientType, paint.AddressMode) / 255f,
        hasFocus ? (paint.RadialFocus.X + 1f) / 2f : 0f,
        hasFocus ? 1f - (paint.RadialFocus.Y + 1f) / 2f : 0f);

    internal static void WriteSettingsRow(RawTexture atlas, int row, Vector4 kind, PixelArea texels)
    {
        WriteRawFloat4Packed(atlas, kind.X, kind.Y, kind.Z, kind.W, 0, row);
        WriteRawInt2Packed(atlas, texels.X, texels.Y, 1, row);
        WriteRawInt2Packed(atlas, texels.Width - 1, texels.Height - 1, 2, row);
    }
}
