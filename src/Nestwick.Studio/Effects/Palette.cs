namespace Nestwick.Studio;

/// <summary>The colours of the house style, for what is drawn white and tinted in the game.</summary>
internal static class Palette
{
    public static readonly Rgba Tomato = Rgba.Parse("#F0593B");
    public static readonly Rgba Honey = Rgba.Parse("#FDB930");
    public static readonly Rgba Lagoon = Rgba.Parse("#17A398");
    public static readonly Rgba Rose = Rgba.Parse("#F893A4");
    public static readonly Rgba Blue = Rgba.Parse("#4C7BD6");
    public static readonly Rgba Plum = Rgba.Parse("#8D66AE");
    public static readonly Rgba Cocoa = Rgba.Parse("#B3562F");
    public static readonly Rgba Leaf = Rgba.Parse("#84BD23");
    public static readonly Rgba LeafShade = Rgba.Parse("#5F9A1B");
    public static readonly Rgba OakShade = Rgba.Parse("#D3A06C");
    public static readonly Rgba Lamp = Rgba.Parse("#FFE9A8");
    public static readonly Rgba Paper = Rgba.Parse("#FFF8EA");

    /// <summary>Halfway from blue to the sky, so that a drop shows before both.</summary>
    public static readonly Rgba Water = Rgba.Parse("#74A9E8");

    /// <summary>The bright colours of toys.</summary>
    public static Rgba[] Play => [Tomato, Honey, Lagoon, Rose, Blue, Plum];
}
