namespace Engine;

/// <summary>A control that reports clicks.</summary>
public sealed class CanvasButton : CanvasControl
{
    [Authored] private SceneEvent m_Clicked = new();

    /// <summary>Raised when a finger lets go over the button that it came down on.</summary>
    public SceneEvent Clicked => m_Clicked;

    protected override void OnClicked() => m_Clicked.Raise();
}
