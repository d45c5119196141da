namespace VantoStore;

/// <summary>Colours a graphic by the state of a toggle.</summary>
public sealed class SetGraphicColorOnToggleValueChanged : Component
{
    [Authored] internal CanvasGraphic? m_Graphic;
    [Authored] internal Rgba m_OffColor;
    [Authored] internal Rgba m_OnColor;

    /// <summary>What the toggle's stored call leads to.</summary>
    [SceneCallable]
    public void OnToggleValueChanged(bool isOn) => m_Graphic.OrNull()?.Color = isOn ? m_OnColor : m_OffColor;

    protected override void OnFirstFrame()
    {
        if (this.Get<CanvasToggle>() is { } toggle) OnToggleValueChanged(toggle.IsChecked);
    }
}
