namespace VantoPlayset.Spots.Common;

/// <summary>Steps a panel that slides by itself.</summary>
public sealed class SlidingPanelDriver : SpotDriver
{
    [Authored] internal SlidingPanel? m_SlidingPanel;

    /// <summary>The panel; unless authored, the first at or below the driver.</summary>
    public SlidingPanel? SlidingPanel => this.CachedInChildren(ref m_SlidingPanel);

    public override void UpdateDriver() => SlidingPanel?.UpdateSlider();
}
