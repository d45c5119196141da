namespace Engine;

/// <summary>The two directions of a layout, numbered like the parts of a vector.</summary>
public enum LayoutAxis
{
    Horizontal = 0,
    Vertical = 1,
}
