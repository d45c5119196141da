using VantoCore.Depth;
using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;
using VantoSignalFlow;
using VantoTouch;

namespace Nestwick.Studio;

// The cast: an object for each named group of the drawing, with all eight faces, of which the unused ones are switched off.
public sealed partial class PieceWorkshop
{
    private const string HeldFace = "giggling";

    private PieceTemplate Character(PieceKind kind)
    {
        var (drawing, foot) = (kind.Drawing, FootOf(kind));
        var rig = drawing.AddRigTo(SceneObject.Asleep("Drawing Board").Transform);
        rig.Root.Name = "Body";
        foreach (var group in drawing.All("*")) Limb(rig[group.Name], group, kind);

        var top = Carrier("Top", kind, Fit.Any, Hold.Foot, DockOf(rig["head"]), out var head).At(foot + drawing.Point("hat"));
        var trunk = new Vector2(drawing.Length("foot"), drawing.Point("hat").Y);
        var root = Root(kind, Rect.Around(new(0f, trunk.Y / 2f), trunk), head, out var grabbable);
        Sketch body = rig.Root;
        body.Holding(Hand("left", "HandLeft", out var left), Hand("right", "HandRight", out var right)).Now(StackInLayers).At(foot)
            .With<PartDriver>(driver => driver.DriverPriority = BodyPriority);
        Body(body, kind, Feel.CastLean, top, out var squash);

        // Limbs swing out beyond the drawing's bounds.
        var reach = Rect.Around(drawing.Bounds.Center, drawing.Bounds.Size * 2f);
        Touchable<ColliderTouchArea>(body, reach, grabbable).With<LayerRankedTouchPriority>();
        root.Holding(Answer(kind, grabbable, squash, out var changed), Faces(rig, kind, grabbable, changed), body, top);
        return new(root, foot, head, left, right);

        // What a hand holds lies before the belly and behind the arms, and a little aside: they are thick enough to hide an apple.
        Sketch Hand(string side, string name, out Socket socket)
        {
            var forearm = rig[$"forearm-{side}"];
            var palm = forearm.Transform.PointToScene(drawing[forearm.Name].Point("hand").WithZ(0f)).XY();
            var aside = new Vector2((side == "left" ? -36f : 36f) * Pixel, 0f);
            var depth = MathF.Max(rig["arm-left"].Transform.LocalZ, rig["arm-right"].Transform.LocalZ) + Drawing.UsualDepthStep / 2f;
            return Carrier(name, kind, Fit.Thing, Hold.Grip, DockOf(forearm), out socket).At(palm + aside, depth);
        }
    }

    private static void Limb(Sketch limb, Drawing group, PieceKind kind)
    {
        if (group.Name.Split('-')[0] is "eyes" or "pupils" or "mouth" || group.Mesh.Indices.IsEmpty) return;

        limb.With<PolygonShape>(shape => shape.Points = Outline.Hull(group.Without("*")));
        if (Feel.DangleOf(group.Name) is { } dangle)
        {
            // From the body outwards, so that a dock tells where its limb is in this frame.
            var inner = limb.Object.Transform.Parent?.Object.Get<PartDriver>()?.DriverPriority ?? BodyPriority;
            dangle.Swing(limb, group.Bounds.Center, out _, kind.Pose.GetValueOrDefault(group.Name))
                .With<PartDriver>(driver => driver.DriverPriority = inner - 1);
        }

        limb.Build();
    }

    private static MoveableDock DockOf(SceneObject limb) => limb.Author<MoveableDock>(dock => limb.Get<PartDriver>()?.Dock = dock);

    // A tree of layers takes its depths from the order of its objects, and from nothing else.
    private static void StackInLayers(SceneObject part)
    {
        part.GetOrAdd<Layer>();
        var children = Enumerable.Range(0, part.Transform.ChildCount).Select(part.Transform.GetChild);
        foreach (var (index, child) in children.OrderByDescending(child => child.LocalZ).Index().ToList())
        {
            child.SiblingIndex = index;
            StackInLayers(child.Object);
        }
    }

    private static Sketch Faces(DrawnRig rig, PieceKind kind, Grabbable grabbable, Component changed)
    {
        var faces = Thing("Faces").With(out BoolInverter alone, it => it.m_BoolProvider = grabbable);
        foreach (var feature in kind.Drawing.All("eyes-*").Concat(kind.Drawing.All("mouth-*")).Select(group => rig[group.Name]))
        {
            var face = feature.Name.Split('-')[1];
            feature.SetActive(face == kind.Face || face == HeldFace);
            if (!feature.ActiveSelf || kind.Face == HeldFace) continue;

            foreach (var renderer in feature.GetAllInChildren<MeshRenderer>())
            {
                renderer.Enabled = face == kind.Face;
                faces.With<ComponentEnabler>(it =>
                    (it.m_SignalProvider, it.Component, it.m_BoolProvider) = (changed, renderer, face == kind.Face ? alone : grabbable));
            }
        }

        return faces;
    }
}
