namespace Engine;

/// <summary>A control that each click switches on or off.</summary>
public sealed class CanvasToggle : CanvasControl
{
    [Authored] private bool m_IsChecked;
    [Authored] private CanvasGraphic? m_Mark;
    [Authored] private SceneEvent<bool> m_Changed = new();

    /// <summary>The state; setting another one raises <see cref="Changed"/> just as a click does.</summary>
    public bool IsChecked
    {
        get => m_IsChecked;
        set
        {
            if (!Store(ref m_IsChecked, value)) return;
            ShowMark();
            m_Changed.Raise(value);
        }
    }

    /// <summary>The graphic that is shown only while the toggle is checked.</summary>
    public CanvasGraphic? Mark
    {
        get => m_Mark.OrNull();
        set
        {
            m_Mark = value;
            ShowMark();
        }
    }

    /// <summary>Raised with the new state.</summary>
    public SceneEvent<bool> Changed => m_Changed;

    protected override void OnClicked() => IsChecked = !IsChecked;

    private void ShowMark() => Mark?.Enabled = m_IsChecked;
}
