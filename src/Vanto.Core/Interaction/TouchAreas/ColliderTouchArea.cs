namespace VantoTouch;

/// <summary>A touch area that hits only where one of the colliders at or below it is, even one that is switched off.</summary>
public class ColliderTouchArea : TouchArea
{
    private List<Collider3D>? m_Colliders;
    private List<Collider2D>? m_Colliders2D;

    /// <summary>Whether the colliders are looked for anew at each use; it stays set until its setter clears it.</summary>
    public bool IsDirty { get; set; }

    /// <summary>The solid colliders on the active objects at and below the area.</summary>
    public List<Collider3D> Colliders =>
        m_Colliders is null || IsDirty ? m_Colliders = Object.GetAllInChildren(into: m_Colliders) : m_Colliders;

    /// <summary>The flat colliders on the active objects at and below the area.</summary>
    public List<Collider2D> Colliders2D =>
        m_Colliders2D is null || IsDirty ? m_Colliders2D = Object.GetAllInChildren(into: m_Colliders2D) : m_Colliders2D;

    public override bool HitTest(Vector2 screenPoint)
    {
        if (!base.HitTest(screenPoint) || Camera is not { } camera) return false;

        var ray = camera.RayThrough(screenPoint);
        foreach (var collider in Colliders)
        {
            if (collider.IsAlive() && collider.ShapeIsHitBy(ray, 2f * camera.Far)) return true;
        }

        var point = camera.ScreenToScene(screenPoint).XY();
        foreach (var collider in Colliders2D)
        {
            if (collider.IsAlive() && collider.ShapeContains(point)) return true;
        }

        return false;
    }
}
