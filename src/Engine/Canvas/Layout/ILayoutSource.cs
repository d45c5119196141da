namespace Engine;

/// <summary>A component that has a say in how large a layout makes its object.</summary>
public interface ILayoutSource
{
    /// <summary>Of the sources on one object, the highest priority that names a value decides it; among equals, the largest.</summary>
    int LayoutPriority => 0;

    /// <summary>The room that it asks for. Heights are asked for after all widths have been set.</summary>
    LayoutWish Measure(LayoutAxis axis);
}
