namespace VantoPlayset.Utils.Renderer;

/// <summary>Measures how far the renderers at or below its object reach.</summary>
public sealed class RendererBoundsConsole : Component
{
    [Authored] internal Vector2 m_Center;
    [Authored] internal Vector2 m_Extents;

    /// <summary>Their flat box at the object's depth; without any, the point where it stands.</summary>
    public Box3 CalculateBounds() => Object.CalculateRendererBounds<Drawable>().FlattenBounds(Transform.Position.Z);

    protected override void OnAuthored()
    {
        var bounds = CalculateBounds();
        (m_Center, m_Extents) = (bounds.Center.XY(), bounds.Extents.XY());
    }
}
