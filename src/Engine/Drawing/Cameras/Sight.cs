namespace Engine;

/// <summary>What one camera can see at one moment.</summary>
internal readonly struct Sight(Camera camera)
{
    // A veil that is laid exactly on the near plane must survive the rounding of its position.
    private const float Slack = 1e-3f;

    private readonly Affine m_ToClip = camera.SceneToClip;
    private readonly int m_LayerMask = camera.LayerMask;
    private readonly Box3 m_Space = Box3.FromMinMax(new(-1f, -1f, camera.Near - Slack), new(1f, 1f, camera.Far + Slack));

    public Affine ToClip => m_ToClip;

    public bool Sees(Drawable drawable)
    {
        if ((m_LayerMask >> drawable.Object.RenderLayer & 1) == 0) return false;
        try
        {
            return !drawable.IsOverlay && drawable.TryGetReach(out var reach) && reach.Placed(m_ToClip).Intersects(m_Space);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, drawable);
            return false;
        }
    }

    /// <summary>Leaves out the camera's own position, whose rounding would merge depths that differ.</summary>
    public float DepthOf(Drawable drawable) => m_ToClip.Vector(drawable.Transform.Position).Z;
}
