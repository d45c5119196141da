namespace VantoPlayset.Sockets;

/// <summary>While switched on for all, has the camera on its object draw a mark on every free socket in view.</summary>
public sealed class SnappingSocketHintRenderer : Component
{
    private static readonly PerRun<bool> s_IsEnabled = new();

    [Authored] internal SnappingPieceAcceptor? m_SnappingPieceAcceptor;
    [Authored] internal Material? m_Material;
    [Authored] internal TriangleMesh? m_Mesh;
    [Authored] internal float m_MeshScale;

    private readonly List<SocketProximityPoint> m_Points = [];
    private Camera? m_Camera;

    /// <summary>Whether marks are drawn.</summary>
    public static bool IsEnabled { get => s_IsEnabled.Value; set => s_IsEnabled.Value = value; }

    /// <summary>The camera that draws the marks.</summary>
    public Camera? Camera => this.Cached(ref m_Camera);

    /// <summary>Draws the marks at once.</summary>
    public void RenderHints()
    {
        if (Camera is not { } camera || m_SnappingPieceAcceptor.OrNull() is not { } acceptor) return;
        var (left, right) = (camera.ViewportToScene(Vector2.Zero).XY(), camera.ViewportToScene(Vector2.One).XY());
        foreach (var point in acceptor.GetPointsBetween(left, right, m_Points))
        {
            RenderHint(point.Socket, acceptor.BlockerMap, m_Mesh, m_Material);
        }
    }

    /// <summary>Draws the mark of one socket, unless that is taken or blocked.</summary>
    public void RenderHint(Socket? socket, SocketBlockerMap? blockerMap, TriangleMesh? mesh, Material? material)
    {
        if (socket.OrNull() is not { IsEmpty: true } free || !mesh.IsAlive() || !material.IsAlive()) return;
        if (blockerMap?.IsBlocked(free) == true) return;
        Painter.Draw(mesh, Affine.From(free.Position.WithZ(Transform.Position.Z), Quaternion.Identity, new(m_MeshScale)), material);
    }

    protected override void OnEnabled() => Camera.DrewScene += OnDrewScene;

    protected override void OnDisabled() => Camera.DrewScene -= OnDrewScene;

    private void OnDrewScene(Camera camera)
    {
        if (IsEnabled && camera == Camera) RenderHints();
    }
}
