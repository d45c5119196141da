using VantoPlayset.Core;
using VantoPlayset.Utils.PropertyAttributes;

namespace VantoPlayset.Rigs;

/// <summary>The anchor of older rigs: it keeps its body exactly where it stood on the dock when it was last enabled.</summary>
[Obsolete("Use MoveableAnchor instead")]
[Requires(typeof(Moveable))]
public sealed class PartAnchor : Component, IAnchor, IMoveable
{
    [Authored, Implements(typeof(Component), typeof(IDock))] internal Component? m_Dock;

    private Moveable? m_Moveable;

    public event Action<IAnchor>? OnDidApplyAnchor;

    public Moveable? Moveable => this.Cached(ref m_Moveable);

    /// <summary>The anchored point in the dock's space.</summary>
    public Vector2 AnchorPoint { get; set; }

    public IDock? Dock
    {
        get => m_Dock.As<IDock>();
        set
        {
            if (value as Component == m_Dock) return;
            OnDisabled();
            m_Dock = value as Component;
            if (IsActiveAndEnabled) OnEnabled();
        }
    }

    /// <summary>Anchors the body where it stands now.</summary>
    public void RefreshAnchorPoint()
    {
        if (Dock is { } dock) AnchorPoint = dock.Transform.PointToLocal(Transform.XY.WithZ(0f)).XY();
    }

    /// <summary>Catches up with the dock.</summary>
    public void ApplyAnchor()
    {
        if (Dock is { } dock) MoveableAnchor.Pull(Moveable, dock.Transform.PointToScene(AnchorPoint.WithZ(0f)).XY(), 1f);
        OnDidApplyAnchor?.Invoke(this);
    }

    protected override void OnEnabled()
    {
        RefreshAnchorPoint();
        Dock?.OnDidUpdate -= OnDock;
        Dock?.OnDidUpdate += OnDock;
    }

    protected override void OnDisabled() => Dock?.OnDidUpdate -= OnDock;

    private void OnDock(IDock dock) => ApplyAnchor();
}
