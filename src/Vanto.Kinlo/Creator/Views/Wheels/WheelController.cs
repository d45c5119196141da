namespace VantoKinlo.Creator.Views.Controls;

/// <summary>Runs the wheels below it so that every holder of a signal has moved before any follower reads it.</summary>
public sealed class WheelController : Component
{
    [Authored] internal Camera? m_Camera;

    private List<ISignalView>? m_SignalViews;

    /// <summary>The camera through which the wheels are touched.</summary>
    public Camera? Camera
    {
        get => m_Camera = m_Camera.OrNull() ?? Camera.Main;
        set => m_Camera = value;
    }

    /// <summary>Whether the wheels have been gathered.</summary>
    public bool IsInitialized => m_SignalViews is not null;

    /// <summary>Sets up the wheels and their touch areas.</summary>
    public void SetupView()
    {
        m_SignalViews ??= Object.GetAllInChildren<ISignalView>(includeInactive: true);
        foreach (var view in m_SignalViews) view.SetupView();
        Cells.SetupTouchAreas(Object, Camera);
    }

    /// <summary>Runs one frame of all wheels.</summary>
    public void UpdateView(bool force = false)
    {
        if (m_SignalViews is null) return;
        foreach (var view in m_SignalViews) view.OrNull()?.UpdateView();
        foreach (var view in m_SignalViews) view.OrNull()?.LateUpdateView();
    }

    /// <summary>The counterpart of <see cref="SetupView"/>; wheels hold nothing that has to be given back.</summary>
    public void CleanupView() { }

    protected override void OnEnabled() => SetupView();

    protected override void OnDisabled() => CleanupView();

    protected override void OnFrame() => UpdateView();
}
