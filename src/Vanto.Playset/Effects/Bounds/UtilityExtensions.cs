using VantoMesh;
using VantoUtils;

namespace VantoPlayset.Utils;

/// <summary>Measures, clips and arranges objects, boxes and meshes. "2D" operations look at x and y only.</summary>
public static class UtilityExtensions
{
    /// <summary>The sides of a rectangle beyond which a point lies.</summary>
    [Flags]
    public enum OutCode { Inside = 0, Left = 1, Right = 2, Bottom = 4, Top = 8 }

    /// <summary>The box around all renderers of a kind at or below an object; without any, the point where it stands.</summary>
    public static Box3 CalculateRendererBounds<T>(this SceneObject item) where T : Drawable =>
        Union(item.GetAllInChildren<T>().Select(renderer => renderer.GetBounds()), item.Transform.Position);

    /// <summary>Whether a camera sees any renderer of a kind at or below an object.</summary>
    public static bool IsVisible<T>(this SceneObject item) where T : Drawable =>
        item.GetAllInChildren<T>().Exists(static renderer => renderer.IsVisible);

    /// <summary>The box around the rectangles of all meshes at or below an object, in its own space or another's.</summary>
    public static Box3 CalculateLocalMeshBounds2D(this SceneObject item, Transform? relativeTo = null)
    {
        var space = relativeTo.OrNull() ?? item.Transform;
        var boxes = item.GetAllInChildren<MeshHolder>().Select(holder => holder.CalcLocalMeshBounds2D(space));
        return Union(boxes, space.PointToLocal(item.Transform.Position));
    }

    /// <summary>The box around the rectangle of one mesh, in its own space or another's.</summary>
    public static Box3 CalcLocalMeshBounds2D(this MeshHolder holder, Transform? relativeTo = null)
    {
        var box = holder.Mesh.OrNull()?.Bounds ?? default;
        var space = relativeTo.OrNull() ?? holder.Transform;
        return box.FlattenBounds(box.Center.Z).Placed(space.SceneToLocal * holder.Transform.LocalToScene);
    }

    /// <summary>The box around a multiplexer's position and everything that its animators ever show.</summary>
    public static Box3 CalcFullBounds(this MeshAnimatorMultiplexer mux) =>
        mux.Animators.Aggregate(new Box3(mux.Transform.Position, default), static (all, next) => all.Including(next.CalcFullBounds()));

    /// <summary>The box around an animator's position and every frame of its animation.</summary>
    public static Box3 CalcFullBounds(this MeshAnimator animator)
    {
        var animation = animator.Animation ?? throw new InvalidOperationException($"The animator {animator.Transform} has no animation.");
        var all = new Box3(animator.Transform.Position, default);
        foreach (var mesh in (animation.Frames ?? []).SelectMany(static frame => frame?.Meshes ?? []))
        {
            if (mesh.IsAlive()) all = all.Including(mesh.Bounds.Placed(animator.Transform.LocalToScene));
        }

        return all;
    }

    /// <summary>What a camera sees of the plane at a depth.</summary>
    public static Box3 BoundsAtZ(this Camera camera, float zPos)
    {
        var distance = zPos - camera.Transform.Position.Z;
        return Box3.FromMinMax(camera.ViewportToScene(Vector2.Zero, distance), camera.ViewportToScene(Vector2.One, distance));
    }

    /// <summary>Whether two boxes meet, whatever their depths.</summary>
    public static bool Intersects2D(this Box3 box, Box3 other) => box.Intersects(other with { Center = other.Center.WithZ(box.Center.Z) });

    /// <summary>Whether a point lies in a box's rectangle.</summary>
    public static bool Contains2D(this Box3 box, Vector2 point) => box.Contains(point.WithZ(box.Center.Z));

    /// <summary>Whether a point lies in a box's rectangle, whatever its depth.</summary>
    public static bool Contains2D(this Box3 box, Vector3 point) => box.Contains2D(point.XY());

    /// <summary>Whether another box's rectangle lies wholly in a box's.</summary>
    public static bool Contains2D(this Box3 box, Box3 other) => box.Contains2D(other.Min) && box.Contains2D(other.Max);

    /// <summary>A box pressed flat at a depth.</summary>
    public static Box3 FlattenBounds(this Box3 box, float z) => new(box.Center.WithZ(z), box.Size.WithZ(0f));

    /// <summary>Cuts a segment down to what lies in a box's rectangle; if nothing does, answers false and leaves it alone.</summary>
    public static bool ClipLine2D(this Box3 box, ref Vector2 p0, ref Vector2 p1)
    {
        var (start, end) = (p0, p1);
        if (!ClipSegment(box, ref start, ref end)) return false;

        (p0, p1) = (start, end);
        return true;
    }

    /// <summary>A point turned about a pivot.</summary>
    public static Vector3 RotateAround(this Vector3 point, Vector3 pivot, Quaternion rotation) => pivot + rotation.Turn(point - pivot);

    /// <summary>A point turned counter-clockwise about the z axis through a pivot.</summary>
    public static Vector3 RotateAroundZ(this Vector3 point, Vector3 pivot, float degrees) =>
        point.RotateAround(pivot, Turns.AboutZ(degrees));

    /// <summary>A flat point turned counter-clockwise about a pivot.</summary>
    public static Vector2 RotateAroundZ(this Vector2 point, Vector2 pivot, float degrees) => pivot + (point - pivot).Rotated(degrees);

    /// <summary>Scales, turns and moves an object so that its meshes, which must have a width and a height, cover another's.</summary>
    public static void MatchBounds(this Transform target, Transform source)
    {
        var (rotation, degrees) = (source.Rotation, source.Angle);
        source.Rotation = Quaternion.Identity;
        var wanted = BoundsOf(source).Size.XY();
        source.Rotation = rotation;

        (target.LocalScale, target.Rotation) = (Vector3.One, Quaternion.Identity);
        target.LocalScale = (wanted / BoundsOf(target).Size.XY()).WithZ(1f);

        var (from, to) = (BoundsOf(target).Center, BoundsOf(source).Center);
        target.Rotation = Turns.AboutZ(degrees);
        target.Position = target.Position.RotateAroundZ(from, degrees) + to - from;

        static Box3 BoundsOf(Transform place) => place.Object.CalculateRendererBounds<MeshRenderer>();
    }

    /// <summary>Puts an object exactly onto a parent; without a parent it stays where it is.</summary>
    public static Transform AffixTo(this Transform place, Transform? parent)
    {
        place.SetParent(parent);
        if (place.Parent is not null) place.ResetLocalPose();
        return place;
    }

    /// <summary>Orders an object's children by name; equal names keep their order.</summary>
    public static void SortChildren(this Transform place)
    {
        var sorted = place.Children.ToArray().OrderBy(static child => child.Object.Name, StringComparer.CurrentCulture).ToArray();
        for (var i = 0; i < sorted.Length; i++) sorted[i].SiblingIndex = i;
    }

    /// <summary>Puts an object, and unless told otherwise all below it, into a render layer.</summary>
    public static void SetLayer(this SceneObject item, int layerId, bool recursive = true)
    {
        item.RenderLayer = layerId;
        if (!recursive) return;

        foreach (var child in item.Transform.Children) child.Object.SetLayer(layerId);
    }

    /// <summary>The object's mesh renderer, added if need be; if it has no mesh, it gets the primitive, or a unit square.</summary>
    public static MeshRenderer AddDefaultRenderer(this SceneObject item, TriangleMesh? primitive = null)
    {
        var holder = item.GetOrAdd<MeshHolder>();
        if (!holder.Mesh.IsAlive()) holder.Mesh = primitive ?? TriangleMesh.Quad();
        return item.GetOrAdd<MeshRenderer>();
    }

    /// <summary>The area that a held mesh has in the scene.</summary>
    public static float Area(this MeshHolder holder) => holder.Mesh.Area(holder.Transform);

    /// <summary>The area that a mesh has in the scene at a place; 0 if either is missing.</summary>
    public static float Area(this TriangleMesh? mesh, Transform? place) => place.IsAlive() ? Area(mesh, place.LocalToScene) : 0f;

    /// <summary>The area of a mesh in its own space; 0 for none.</summary>
    public static float Area(this TriangleMesh? mesh) => Area(mesh, Affine.Identity);

    /// <summary>Whether two colours agree in all four bytes.</summary>
    public static bool EqualTo(this Rgba32 a, Rgba32 b) => a == b;

    private static Box3 Union(IEnumerable<Box3> boxes, Vector3 otherwise) =>
        boxes.DefaultIfEmpty(new(otherwise, default)).Aggregate(static (all, next) => all.Including(next));

    private static float Area(TriangleMesh? mesh, in Affine placement)
    {
        if (!mesh.IsAlive()) return 0f;

        var points = mesh.Positions;
        var twice = 0f;
        for (var rest = mesh.Indices; rest is [var a, var b, var c, ..]; rest = rest[3..])
            twice += Vector3.Cross(placement.Vector(points[b] - points[a]), placement.Vector(points[c] - points[a])).Length();
        return twice / 2f;
    }

    private static bool ClipSegment(Box3 box, ref Vector2 p0, ref Vector2 p1)
    {
        // Each end is cut at most twice. A segment that needs more only grazes a corner, and rounding would toss it about for ever.
        for (var cuts = 0; cuts <= 4; cuts++)
        {
            var (c0, c1) = (ComputeOutCode(p0, box), ComputeOutCode(p1, box));
            if ((c0 | c1) == OutCode.Inside) return true;
            if ((c0 & c1) != OutCode.Inside) return false;

            if (c0 != OutCode.Inside) p0 = CalculateIntersection(box, p0, p1, c0);
            else p1 = CalculateIntersection(box, p0, p1, c1);
        }

        return false;
    }

    private static OutCode ComputeOutCode(Vector2 point, Box3 box) =>
        (point.X < box.Min.X ? OutCode.Left : point.X > box.Max.X ? OutCode.Right : OutCode.Inside)
        | (point.Y < box.Min.Y ? OutCode.Bottom : point.Y > box.Max.Y ? OutCode.Top : OutCode.Inside);

    private static Vector2 CalculateIntersection(Box3 box, Vector2 p0, Vector2 p1, OutCode clipTo)
    {
        if (clipTo.HasFlag(OutCode.Top)) return AtY(box.Max.Y);
        if (clipTo.HasFlag(OutCode.Bottom)) return AtY(box.Min.Y);
        if (clipTo.HasFlag(OutCode.Right)) return AtX(box.Max.X);
        if (clipTo.HasFlag(OutCode.Left)) return AtX(box.Min.X);
        throw new ArgumentOutOfRangeException($"clipTo = {clipTo}");

        Vector2 AtY(float y) => new(p0.X + (p1.X - p0.X) / (p1.Y - p0.Y) * (y - p0.Y), y);
        Vector2 AtX(float x) => new(x, p0.Y + (p1.Y - p0.Y) / (p1.X - p0.X) * (x - p0.X));
    }
}
