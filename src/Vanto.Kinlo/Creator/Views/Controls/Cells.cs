using VantoCore.Depth;
using VantoTouch;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>What wheels and lists alike do to the items in their cells.</summary>
internal static class Cells
{
    /// <summary>Makes an item the foremost child of a layer, at its origin and at scale 1.</summary>
    public static void Put(SceneObject item, Layer cell)
    {
        var depth = 0f;
        if (item.Get<Layer>() is { } layer)
        {
            cell.Add(layer);
            depth = item.Transform.LocalZ;
        }
        else
        {
            item.Transform.SetParent(cell.Transform);
        }

        item.Transform.SetLocalPose(new(0f, 0f, depth), Quaternion.Identity, Vector3.One);
    }

    /// <summary>Saves an item from a cell that is about to go.</summary>
    public static void TakeOut(SceneObject item, Layer elements, Transform control)
    {
        if (item.Get<Layer>() is { } layer) elements.Add(layer);
        else item.Transform.SetParent(control);
    }

    /// <summary>The box of what an item draws, in its own space. Tiles come switched off, so its own switch does not count.</summary>
    public static Box3 Measure(SceneObject item)
    {
        Box3? whole = null;
        Include(item.Transform);
        return whole ?? default;

        void Include(Transform part)
        {
            if (part.Object.Get<MeshRenderer>() is { Enabled: true, Mesh: { VertexCount: > 0 } mesh })
            {
                var box = mesh.Bounds.Placed(item.Transform.SceneToLocal * part.LocalToScene);
                whole = whole?.Including(box) ?? box;
            }

            foreach (var child in part.Children)
            {
                if (child.Object.ActiveSelf) Include(child);
            }
        }
    }

    /// <summary>Whether the screen of a control has arrived. A tap before that was meant for what stood there until then.</summary>
    public static bool IsInPlace(Component control) => control.GetInParents<WaypointMover>() is not { IsAtTargetPosition: false };

    /// <summary>Tells every touch area in a tree through which camera it is seen.</summary>
    public static void SetupTouchAreas(SceneObject root, Camera? camera)
    {
        foreach (var area in root.GetAllInChildren<TouchArea>(includeInactive: true)) area.Camera = camera;
    }

    /// <summary>The remainder, made non-negative; 0 where there is nothing to count.</summary>
    public static int WrapIndex(int index, int count) => count <= 0 ? 0 : (index % count + count) % count;
}
