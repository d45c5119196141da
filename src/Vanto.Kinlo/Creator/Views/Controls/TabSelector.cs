using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoTouch;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>A row of tabs to tap; the selected one is the one whose marker shows.</summary>
public sealed class TabSelector : Component
{
    [Authored] internal Grabbable[]? m_Grabbables;
    [Authored] internal SceneObject[] m_ActiveTabs = [];
    [Authored] internal SceneObject? m_Audio;
    [Authored] internal bool m_DefaultTabOnEnable;
    [Authored] internal int m_DefaultTab;

    /// <summary>A tab was selected, be it the same again.</summary>
    public event Action<int>? TabSelected;

    /// <summary>What a finger takes, for each tab.</summary>
    public Grabbable[] Grabbables => m_Grabbables ??= [.. Object.GetAllInChildren<Grabbable>()];

    /// <summary>The marker of each tab.</summary>
    public SceneObject[] ActiveTabs => m_ActiveTabs;

    /// <summary>The sound of a change of tab.</summary>
    public SceneObject? Audio => m_Audio;

    /// <summary>The tab that opens first.</summary>
    public int DefaultTab { get => m_DefaultTab; set => m_DefaultTab = value; }

    /// <summary>Selects the default tab.</summary>
    public void Initialize() => SelectTab(DefaultTab);

    /// <summary>Selects a tab, or the default one if there is no such tab.</summary>
    public void SelectTab(int index)
    {
        if (m_ActiveTabs.Length == 0) return;
        if (index < 0 || index >= m_ActiveTabs.Length) index = Math.Clamp(DefaultTab, 0, m_ActiveTabs.Length - 1);
        for (var i = 0; i < m_ActiveTabs.Length; i++) m_ActiveTabs[i].SetActive(i == index);
        TabSelected?.Invoke(index);
    }

    protected override void OnEnabled()
    {
        foreach (var grabbable in Grabbables) grabbable.OnRelease += OnRelease;
        if (m_DefaultTabOnEnable) Initialize();
    }

    protected override void OnDisabled()
    {
        foreach (var grabbable in Grabbables) grabbable.OnRelease -= OnRelease;
    }

    private void OnRelease(Grabbable grabbable, Touch touch)
    {
        var index = Array.IndexOf(Grabbables, grabbable);
        if (!touch.IsTap || m_ActiveTabs.ElementAtOrDefault(index) is not { ActiveSelf: false }) return;
        SelectTab(index);
        AudioUtil.PlayAudio(m_Audio);
    }
}
