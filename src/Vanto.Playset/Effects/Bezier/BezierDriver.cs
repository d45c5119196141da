using VantoPlayset.Bezier;

namespace VantoPlayset.Rigs;

/// <summary>Bends the mesh of a curve in a rig, then lets what is anchored to the curve follow.</summary>
public sealed class BezierDriver : RigPart
{
    /// <summary>A stand-in for the curve in still pictures, which is hidden when the driver is enabled.</summary>
    [Authored] public SceneObject? EditorMeshObject;

    [Authored] internal BezierDock? m_BezierDock;
    [Authored] internal BezierRenderer? m_BezierRenderer;

    /// <summary>The dock that is updated.</summary>
    public BezierDock? BezierDock => m_BezierDock.OrNull();

    /// <summary>The curve that is refreshed.</summary>
    public BezierRenderer? BezierRenderer => m_BezierRenderer.OrNull();

    /// <summary>A rate kept for callers, which the driver does not use.</summary>
    public float Frequency { get; set; }

    /// <summary>A time step kept for callers, which the driver does not use.</summary>
    public float DeltaTime { get; set; }

    public override void UpdateDriver()
    {
        BezierRenderer?.ManualUpdate();
        BezierDock?.UpdateDock();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        EditorMeshObject.OrNull()?.SetActive(false);
    }
}
