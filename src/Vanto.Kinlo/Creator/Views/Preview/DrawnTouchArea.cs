using VantoTouch;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>A touch area that hits only what is drawn below its search root, wherever that is at the moment.</summary>
public sealed class DrawnTouchArea : TouchArea
{
    private readonly List<MeshHolder> m_Drawn = [];

    public override bool HitTest(Vector2 screenPoint)
    {
        if (!base.HitTest(screenPoint) || Camera is not { } camera) return false;

        var ray = camera.RayThrough(screenPoint);
        foreach (var holder in (RendererSearchRoot.OrNull() ?? Transform).Object.GetAllInChildren(into: m_Drawn))
        {
            if (holder.Mesh is { } mesh && mesh.IsHitBy(holder.Transform.LocalToScene, ray, camera.Far)) return true;
        }

        return false;
    }
}
