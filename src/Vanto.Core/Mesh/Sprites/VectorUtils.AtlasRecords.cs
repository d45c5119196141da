namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    /// <summary>Texels in memory, row 0 first.</summary>
    public record struct RawTexture(Rgba32[] Rgba, int Width, int Height)
    {
        /// <summary>Makes texels of one colour.</summary>
        internal static RawTexture Filled(int width, int height, Rgba32 color) =>
            new([.. Enumerable.Repeat(color, checked(width * height))], width, height);

        /// <summary>The texels as an atlas that the shader reads byte for byte.</summary>
        internal readonly Texture ToAtlas() => new(Width, Height, Rgba) { Name = "Atlas", IsRaw = true };
    }

    /// <summary>The place of a fill in an atlas, and the row of its settings; the white block has no fill and row 0.</summary>
    public record struct PackRectItem(Vector2 Position, Vector2 Size, bool Rotated, IFill? Fill, int SettingIndex)
    {
        internal readonly PixelArea Texels => new((int)Position.X, (int)Position.Y, (int)Size.X, (int)Size.Y);
    }

    /// <summary>A fill on its way into an atlas.</summary>
    public sealed class AtlasEntry
    {
        /// <summary>Its texels.</summary>
        public RawTexture Texture { get; set; }

        /// <summary>Where they go.</summary>
        public PackRectItem AtlasLocation { get; set; }
    }

    /// <summary>All gradients and pictures of a drawing in one texture.</summary>
    public sealed class TextureAtlas
    {
        /// <summary>The texture.</summary>
        public required Texture Texture { get; set; }

        /// <summary>The fills in the order of their first use, then the white block.</summary>
        public required List<PackRectItem> Entries { get; set; }
    }
}
