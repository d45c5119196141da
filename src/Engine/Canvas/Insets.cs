namespace Engine;

/// <summary>Room that is left free on each side of a rectangle.</summary>
public readonly record struct Insets(float Left, float Right, float Top, float Bottom)
{
    /// <summary>The same room on the left as on the right, and on top as below.</summary>
    public Insets(float horizontal, float vertical) : this(horizontal, horizontal, vertical, vertical) { }

    /// <summary>The same room all round.</summary>
    public Insets(float all) : this(all, all) { }

    /// <summary>Left and right together.</summary>
    public float Horizontal => Left + Right;

    /// <summary>Top and bottom together.</summary>
    public float Vertical => Top + Bottom;
}
