namespace VantoKinlo.Creator.Views.Controls;

/// <summary>Lets the tab of the present season open first.</summary>
public sealed class SeasonalTab : Component
{
    [Authored] internal TabSelector? m_TabSelector;

    /// <summary>The tabs, from spring to winter.</summary>
    public TabSelector? TabSelector => m_TabSelector.OrNull();

    protected override void OnEnabled()
    {
        if (SeasonManager.Instance is { } seasons) TabSelector?.DefaultTab = (int)seasons.GetSeason();
    }
}
