using VantoCore.Depth;
using VantoKinlo.Creator.Views;
using VantoKinlo.Creator.Views.Controls;
using VantoPlayset.Core;
using VantoTouch;

namespace Tests.Views;

/// <summary>A camera on the origin, ten units high, and small wheels, lists and views to stand before it.</summary>
public abstract class ViewTest : GameTest
{
    protected ViewTest()
    {
        Camera = new SceneObject("Camera") { Transform = { LocalZ = -100f } }.Add<Camera>();
        (Camera.IsMain, Camera.HalfHeight) = (true, 5f);
    }

    protected Camera Camera { get; }

    protected static SceneObject Square(string name, float size = 0.5f, Vector2 middle = default)
    {
        var item = new SceneObject(name);
        MeshRenderer.AddTo(item, TriangleMesh.Quad(Rect.Around(middle, new(size)), Rgba32.White));
        return item;
    }

    protected static SceneObject[] Squares(int count) => [.. Enumerable.Range(0, count).Select(i => Square($"{i}"))];

    /// <summary>A mover that stands at the first of some places on the x axis.</summary>
    protected static WaypointMover Mover(SceneObject owner, params float[] places)
    {
        var mover = owner.Add<WaypointMover>();
        (mover.Moveable, mover.Spring, mover.Damping) = (owner.Add<Moveable>(), 0.1f, 0.4f);
        mover.WaypointTransforms = [.. places.Select(x => new SceneObject("Waypoint") { Transform = { XY = new(x, 0f) } }.Transform)];
        owner.Transform.XY = new(places[0], 0f);
        return mover;
    }

    protected Vector2 Pixel(Vector2 point) => Camera.SceneToScreen(point.WithZ(0f)).XY();

    protected Vector2 Pixel(float x, float y) => Pixel(new(x, y));

    protected void Tap(Vector2 point, int thenFrames = 1)
    {
        Host.Tap(Pixel(point));
        Host.Step(thenFrames);
    }

    protected TouchArea Area(SceneObject owner, float width, float height) => owner.Author<TouchArea>(area =>
        (area.Camera, area.UseRendererBounds, area.Extents) = (Camera, false, new Vector2(width, height) / 2f));

    /// <summary>A wheel with its items on a circle of radius 2.</summary>
    protected WheelView Wheel(int detents, Transform? parent = null, float x = 0f)
    {
        var root = new SceneObject("Wheel", parent) { Transform = { LocalXY = new(x, 0f) } };
        var wheel = root.Add<WheelView>();
        wheel.m_ContentTransform = new SceneObject("Content", root.Transform).Transform;
        (wheel.m_DetentCount, wheel.m_ElementOffset) = (detents, 1f);
        wheel.m_Signal = root.Add<Signal>();
        Area(root, 6f, 6f);
        root.Add<TouchAreaObserver>();
        if (root.GetInParents<WheelController>() is null) root.Add<WheelController>();
        return wheel;
    }

    /// <summary>A sideways list of cells of size 1 at a pitch of 1.1, whose window shows three of them from x = 0.</summary>
    protected ScrollView List(int rows = 1, Transform? parent = null, float y = 0f)
    {
        var root = new SceneObject("List", parent) { Transform = { LocalXY = new(0f, y) } };
        root.Add<Layer>();
        var list = root.Author<ScrollView>(list =>
        {
            list.m_ScrollDirection = ScrollView.ScrollDirection.Horizontal;
            (list.m_NumberOfSections, list.m_VisibleElements) = (rows, 2 * rows);
            (list.m_TetheredOffset, list.m_ScrollSize) = (-0.5f, new(3.4f));
            list.m_LoadingRange = 2.3f;
        });
        var window = new SceneObject("Window", root.Transform) { Transform = { LocalXY = new(1.6f, 0f) } };
        Area(window, 5f, 1.2f * rows);
        window.Add<TouchAreaGrabber>().m_Grabbable = list.ElementsGrabbable;
        list.m_ScrollCenter = window.Transform;
        return list;
    }

    /// <summary>A view that is switched off, with a list and, if it has colours, a wheel to the left of it.</summary>
    protected T View<T>(Transform? parent = null, bool slides = false, float y = 0f) where T : ItemStepView
    {
        var root = new SceneObject(typeof(T).Name, parent);
        root.SetActive(false);
        var view = root.Add<T>();
        view.PlaceholderTemplate = Square("Placeholder");
        view.m_ItemScroller = List(parent: root.Transform, y: y);
        if (slides) view.m_WaypointMover = Mover(root, 20f, 0f);
        if (view is not ColoredItemStepView colored) return view;

        colored.m_ColorWheel = Wheel(12, root.Transform, x: -5f);
        colored.m_ColorSampler = Square("Swatch").Author<ColorSample>();
        return view;
    }
}
