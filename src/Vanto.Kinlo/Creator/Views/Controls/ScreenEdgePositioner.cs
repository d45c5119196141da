namespace VantoKinlo.Creator.Views.Controls;

/// <summary>Pins an object to an edge, a corner or the centre of a camera's view.</summary>
public sealed class ScreenEdgePositioner : Component
{
    [Authored] internal Transform? m_TargetTransform;
    [Authored] internal Camera? m_Camera;
    [Authored] internal HorizontalAlign m_Horizontal;
    [Authored] internal VerticalAlign m_Vertical;

    /// <summary>A place across the view.</summary>
    public enum HorizontalAlign { Left, Centre, Right }

    /// <summary>A place down the view.</summary>
    public enum VerticalAlign { Top, Middle, Bottom }

    /// <summary>What is pinned.</summary>
    public Transform TargetTransform => m_TargetTransform.OrNull() ?? Transform;

    /// <summary>The camera whose view is meant.</summary>
    public Camera? Camera { get => m_Camera.OrNull(); set => m_Camera = value; }

    /// <summary>The place across the view.</summary>
    public HorizontalAlign Horizontal => m_Horizontal;

    /// <summary>The place down the view.</summary>
    public VerticalAlign Vertical => m_Vertical;

    /// <summary>A place as shares of the view, from the lower left.</summary>
    public static Vector2 GetNormalizedPosition(HorizontalAlign horizontal, VerticalAlign vertical) =>
        new((int)horizontal * 0.5f, 1f - (int)vertical * 0.5f);

    /// <summary>Moves the object to its place, keeping its depth.</summary>
    public void UpdatePosition()
    {
        if (Camera is { } camera) TargetTransform.XY = camera.ViewportToScene(GetNormalizedPosition(m_Horizontal, m_Vertical)).XY();
    }

    protected override void OnFirstFrame() => UpdatePosition();

    protected override void OnFrame() => UpdatePosition();
}
