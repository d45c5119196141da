namespace VantoPlayset.Rigs;

/// <summary>Copies something from a dock of an older rig whenever that updates.</summary>
[Obsolete("Use MoveableDock/MoveableAnchor instead")]
public abstract class DockFollower : Component
{
    [Authored] internal PartDock? m_Dock;

    /// <summary>The dock that is followed.</summary>
    public PartDock? Dock
    {
        get => m_Dock.OrNull();
        set
        {
            OnDisabled();
            m_Dock = value;
            if (IsActiveAndEnabled) OnEnabled();
        }
    }

    protected override void OnEnabled()
    {
        m_Dock?.OnDidUpdate -= Follow;
        m_Dock?.OnDidUpdate += Follow;
    }

    protected override void OnDisabled() => m_Dock?.OnDidUpdate -= Follow;

    private protected abstract void Follow(IDock dock);
}

/// <summary>Turns as its dock does.</summary>
[Obsolete("Use MoveableDock/MoveableAnchor instead")]
public sealed class AlignWithDock : DockFollower
{
    private protected override void Follow(IDock dock) => Transform.Rotation = dock.Transform.Rotation;
}

/// <summary>Takes its dock's own scale.</summary>
[Obsolete("Use MoveableDock/MoveableAnchor instead")]
public sealed class ScaleWithDock : DockFollower
{
    private protected override void Follow(IDock dock) => Transform.LocalScale = dock.Transform.LocalScale;
}
