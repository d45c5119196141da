namespace Nestwick.Studio;

/// <summary>The effects that the game is made with.</summary>
internal static class NamedEffects
{
    /// <summary>A ring of little clouds, for what comes or goes.</summary>
    public static Effect Puff => new("Puff", "Puff")
    {
        Count = 7,
        Area = new(0.5f),
        Speed = new(2.5f, 4f),
        Drag = 5f,
        Gravity = -1f,
        Lifetime = new(0.4f, 0.6f),
        Size = new(0.7f, 1.1f),
        Spin = 60f,
        Colors = [Palette.Paper],
    };

    /// <summary>One cloud that drifts upwards, for a chimney or a candle.</summary>
    public static Effect Smoke => new("Smoke", "Puff")
    {
        Count = 1,
        Spread = 15f,
        Speed = new(1.4f, 1.9f),
        Drag = 1f,
        Lifetime = new(0.9f, 1.2f),
        Size = new(0.7f, 1f),
        Spin = 40f,
        Colors = [Palette.Paper],
    };

    /// <summary>Stars that fly apart, for what is new or magic.</summary>
    public static Effect Sparkle => new("Sparkle", "Sparkle")
    {
        Count = 10,
        Area = new(0.8f),
        Speed = new(2f, 5f),
        Drag = 4f,
        Lifetime = new(0.5f, 0.9f),
        Size = new(0.5f, 1f),
        Spin = 90f,
        Colors = [Palette.Honey, Palette.Honey, Palette.Rose, Palette.Paper],
    };

    /// <summary>Blots of paint that spring up where they are.</summary>
    public static Effect Splat => new("Splat", "Splat")
    {
        Count = 5,
        Area = new(1.4f),
        Speed = new(1f, 3f),
        Drag = 8f,
        Lifetime = new(0.45f, 0.7f),
        Size = new(0.6f, 1.1f),
        Tilt = 180f,
        Colors = [Palette.Tomato, Palette.Honey, Palette.Blue],
    };

    /// <summary>A splash of water.</summary>
    public static Effect Drop => new("Drop", "Drop")
    {
        Count = 10,
        Area = new(0.8f, 0f),
        Spread = 35f,
        Speed = new(4f, 7.5f),
        Gravity = 20f,
        Lifetime = new(0.5f, 0.7f),
        Size = new(0.5f, 0.9f),
        FliesFootFirst = true,
        Colors = [Palette.Water, Palette.Blue],
    };

    /// <summary>Drops that fall from something wet for a while.</summary>
    public static Effect Drip => new("Drip", "Drop")
    {
        Rate = 6f,
        Seconds = 4f,
        Area = new(1.4f, 0.5f),
        Direction = -90f,
        Spread = 0f,
        Speed = new(0.3f, 0.8f),
        Gravity = 9f,
        Lifetime = new(0.5f, 0.7f),
        Size = new(0.5f, 0.8f),
        Colors = [Palette.Water, Palette.Blue],
    };

    /// <summary>Leaves that are shaken loose and sail down.</summary>
    public static Effect Leaf => new("Leaf", "Leaf")
    {
        Count = 6,
        Area = new(1.2f, 0.8f),
        Spread = 80f,
        Speed = new(1.5f, 3.5f),
        Drag = 2.5f,
        Gravity = 5f,
        Lifetime = new(0.9f, 1.4f),
        Size = new(0.6f, 1f),
        Tilt = 180f,
        Spin = 200f,
        Colors = [Palette.Leaf, Palette.LeafShade],
    };

    /// <summary>A spray of sand or, in other colours, of soil.</summary>
    public static Effect Grain => new("Grain", "Grain")
    {
        Count = 12,
        Area = new(0.8f, 0.1f),
        Spread = 40f,
        Speed = new(2.5f, 5.5f),
        Gravity = 18f,
        Lifetime = new(0.4f, 0.6f),
        Size = new(0.5f, 1f),
        Tilt = 180f,
        Colors = [Palette.OakShade, Palette.Honey],
    };

    /// <summary>One note that floats up.</summary>
    public static Effect Note => new("Note", "Note")
    {
        Count = 1,
        Area = new(0.3f, 0f),
        Spread = 25f,
        Speed = new(2.2f, 3f),
        Drag = 1.2f,
        Lifetime = new(1f, 1.3f),
        Size = new(0.85f, 1.1f),
        Tilt = 15f,
        Spin = 20f,
        Colors = Palette.Play,
    };

    /// <summary>A fountain of paper that rains down slowly.</summary>
    public static Effect Confetti => new("Confetti", "ConfettiArch", "ConfettiSeed")
    {
        Count = 50,
        Area = new(1.5f, 0.2f),
        Spread = 45f,
        Speed = new(6f, 16f),
        Drag = 2.8f,
        Gravity = 7f,
        Lifetime = new(1.6f, 2.4f),
        Size = new(0.7f, 1.1f),
        Tilt = 180f,
        Spin = 360f,
        Colors = Palette.Play,
    };

    /// <summary>A few bubbles that rise.</summary>
    public static Effect Bubble => new("Bubble", "Bubble")
    {
        Count = 6,
        Area = new(0.9f, 0.3f),
        Spread = 35f,
        Speed = new(0.6f, 2f),
        Drag = 1.5f,
        Gravity = -1.5f,
        Lifetime = new(0.7f, 1.3f),
        Size = new(0.4f, 1f),
        Colors = [Palette.Water],
    };
}
