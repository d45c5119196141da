namespace Engine;

/// <summary>A flat shape that follows its object at once and can be asked about points and boxes. Nothing is simulated.</summary>
public abstract class Collider2D : Component
{
    private static readonly PerRun<List<Collider2D>> s_Enabled = new(() => []);

    /// <summary>Where the middle of the shape lies in the object's space.</summary>
    [Authored] public Vector2 Offset;

    /// <summary>The place among the enabled colliders: some go on and off around every test, which must not search.</summary>
    private int m_Slot;

    private protected Collider2D() { }

    /// <summary>The mapping from the shape's own space into the plane of play.</summary>
    private protected Matrix3x2 Placement
    {
        get
        {
            ref readonly var toScene = ref Transform.LocalToScene;
            var origin = toScene.Point(Offset.WithZ(0f));
            return new(toScene.X.X, toScene.X.Y, toScene.Y.X, toScene.Y.Y, origin.X, origin.Y);
        }
    }

    /// <summary>Clears a list and fills it with the enabled colliders that touch an area of the scene, in no set order.</summary>
    /// <param name="area">The area.</param>
    /// <param name="layerMask">One bit for each render layer that counts.</param>
    /// <param name="into">The list.</param>
    public static List<Collider2D> FindOverlapping(Rect area, int layerMask, List<Collider2D> into)
    {
        into.Clear();
        foreach (var collider in s_Enabled.Value)
        {
            if ((layerMask >> collider.Object.RenderLayer & 1) != 0 && collider.Touches(area)) into.Add(collider);
        }

        return into;
    }

    /// <summary>Whether a scene point lies in the shape or on its edge; never while the collider is off or asleep.</summary>
    public bool Contains(Vector2 point) => IsActiveAndEnabled && ShapeContains(point);

    /// <summary>Whether a scene point lies in the shape or on its edge, whatever the collider's own switch says.</summary>
    public bool ShapeContains(Vector2 point) =>
        Object.ActiveInHierarchy && Placement is var placement && Matrix3x2.Invert(placement, out var toShape)
        && Covers(Vector2.TransformNormal(point - placement.Translation, toShape));

    /// <summary>Whether a point in the shape's own space lies in it or on its edge.</summary>
    private protected abstract bool Covers(Vector2 point);

    /// <summary>Whether the shape's outline meets a polygon in its own space, or lies within it.</summary>
    private protected abstract bool Reaches(ReadOnlySpan<Vector2> polygon);

    protected sealed override void OnEnabled()
    {
        m_Slot = s_Enabled.Value.Count;
        s_Enabled.Value.Add(this);
    }

    protected sealed override void OnDisabled()
    {
        var enabled = s_Enabled.Value;
        var last = enabled[^1];
        enabled[m_Slot] = last;
        last.m_Slot = m_Slot;
        enabled.RemoveAt(enabled.Count - 1);
    }

    private bool Touches(Rect area)
    {
        if (!IsActiveAndEnabled || !Matrix3x2.Invert(Placement, out var toShape)) return false;
        Span<Vector2> corners = stackalloc Vector2[4];
        Outlines.Corners(area, corners);
        foreach (ref var corner in corners) corner = Vector2.Transform(corner, toShape);
        return Covers(corners[0]) || Reaches(corners);
    }
}
