namespace VantoStore;

/// <summary>One thing to consent to: a box to tick, and its words.</summary>
public sealed class ToggleStep
{
    /// <summary>Whether it is ticked.</summary>
    [Authored] public bool IsOn;

    [Authored] internal SceneObject? m_ToggleSceneObject;
    [Authored] internal LocalizedTextComponent? m_LocalizedTextComponent;
    [Authored] internal CanvasButton? m_ToggleButton;
    [Authored] internal float m_DefaultTextHeight;

    internal void Flip()
    {
        IsOn = !IsOn;
        ShowMark();
    }

    internal void ShowMark() => m_ToggleSceneObject?.SetActive(IsOn);

    /// <summary>One line stands level with the box; more begin at its top and grow down.</summary>
    internal void AdjustText()
    {
        if (m_LocalizedTextComponent?.UiText is not { } text) return;
        var wraps = text.Lines.Length > 1;
        text.Alignment = wraps ? CanvasAlignment.UpperLeft : CanvasAlignment.MiddleLeft;
        text.Area.SizeDelta = text.Area.SizeDelta with { Y = wraps ? text.PreferredHeight : m_DefaultTextHeight };
    }
}
