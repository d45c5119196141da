namespace VantoPlayset.Core;

/// <summary>The colliders at and below an object, kept for point tests alone: switched off, so that no search ever finds them.</summary>
/// <param name="owner">The object; its active descendants count as they are now.</param>
internal sealed class HitShapes(SceneObject owner)
{
    private readonly List<Collider2D> m_Colliders = owner.GetAllInChildren<Collider2D>();

    /// <summary>The colliders, parents first.</summary>
    public IReadOnlyList<Collider2D> Colliders => m_Colliders;

    /// <summary>Whether a point of the scene lies in a collider, be it on or off.</summary>
    public static bool HitTest(Collider2D? collider, Vector2 point) => collider.IsAlive() && collider.ShapeContains(point);

    /// <summary>Switches them all off.</summary>
    public void SwitchOff()
    {
        foreach (var collider in m_Colliders) collider.OrNull()?.Enabled = false;
    }

    /// <summary>Whether a point of the scene lies in any of them.</summary>
    public bool Contain(Vector2 point)
    {
        foreach (var collider in m_Colliders)
        {
            if (HitTest(collider, point)) return true;
        }

        return false;
    }
}
