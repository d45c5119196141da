using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoPlayset.Utils.PropertyAttributes;

namespace VantoPlayset.Spots.Vehicles;

/// <summary>Keeps a loose pipe over its mount on a dock: it goes along sideways, is pushed up at once, and falls back.</summary>
[Requires(typeof(Moveable))]
public sealed class VehiclePipeSocketAnchor : Component
{
    [Authored, Implements(typeof(Component), typeof(IDock))] internal Component? m_Dock;
    [Authored] internal float m_Gravity;
    private Moveable? m_Moveable;

    /// <summary>Raised at each update of the dock while the pipe rests on its mount.</summary>
    public event Action<VehiclePipeSocketAnchor>? OnDidApplyAnchor;

    /// <summary>What the pipe is mounted on.</summary>
    public IDock? Dock => m_Dock.As<IDock>();

    /// <summary>The pipe's body.</summary>
    public Moveable? Moveable => this.Cached(ref m_Moveable);

    /// <summary>The velocity that the falling pipe gains at each update.</summary>
    public Vector2 Gravity => new(0f, -m_Gravity);

    /// <summary>The mount in the dock's space.</summary>
    public Vector2 AnchorPoint { get; set; }

    /// <summary>Takes where the pipe stands now as its mount.</summary>
    public void RefreshAnchorPoint()
    {
        if (Dock is { } dock) AnchorPoint = dock.Transform.PointToLocal(Transform.XY.WithZ(0f)).XY();
    }

    /// <summary>Does one update.</summary>
    public void ApplyAnchor()
    {
        if (Dock is not { } dock || Moveable is not { } pipe) return;

        var mount = dock.Transform.PointToScene(AnchorPoint.WithZ(0f)).XY();
        var y = MathF.Max(mount.Y, pipe.Position.Y + pipe.Velocity.Y - m_Gravity);
        MoveableAnchor.Pull(pipe, mount with { Y = y }, 1f);
        if (y - mount.Y <= m_Gravity) OnDidApplyAnchor?.Invoke(this);
    }

    protected override void OnEnabled()
    {
        RefreshAnchorPoint();
        Dock?.OnDidUpdate += OnDock;
    }

    protected override void OnDisabled() => (m_Dock as IDock)?.OnDidUpdate -= OnDock;

    private void OnDock(IDock dock) => ApplyAnchor();
}
