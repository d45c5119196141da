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

    /// <summary>The share of the view's width for each place across it.</summary>
    public static ReadOnlySpan<float> HorizontalAlignPositions => [0f, 0.5f, 1f];

    /// <summary>The share of the view's height for each place down it.</summary>
    public static ReadOnlySpan<float> VerticalAlignPositions => [1f, 0.5f, 0f];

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
        new(HorizontalAlignPositions[(int)horizontal], VerticalAlignPositions[(int)vertical]);

    /// <summary>Moves the object to its place, keeping its depth.</summary>
    public void UpdatePosition()
    {
        if (Camera is { } camera) TargetTransform.XY = camera.ViewportToScene(GetNormalizedPosition(m_Horizontal, m_Vertical)).XY();
    }

    /// <summary>Moves the object to its place while authoring.</summary>
    public void MenuPositionNow() => UpdatePosition();

    protected override void OnFirstFrame() => UpdatePosition();

    protected override void OnFrame() => UpdatePosition();
}
