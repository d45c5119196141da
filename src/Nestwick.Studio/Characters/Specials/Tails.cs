using VantoPlayset.Bezier;
using VantoPlayset.Core;
using VantoPlayset.Effects.Bendy;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;
using VantoVectorGraphics;

namespace Nestwick.Studio.Specials;

/// <summary>Tails that do more than swing stiffly.</summary>
internal static class Tails
{
    private const float Pixel = 1f / DrawingDesk.UnitsPerSceneUnit;

    /// <summary>An upright tail that bends all along its length.</summary>
    public static void BendyTail(CharacterTemplate who)
    {
        var (tail, drawing, spring) = (who.Limbs["tail"], who.Kind.Drawing["tail"], who.Limbs.Spring("tail"));
        var renderer = tail.Object.Get<MeshRenderer>();
        renderer?.SharedMaterial = new(Shader.Bend);
        tail.Object.Get<MeshHolder>()?.Mesh = VectorUtils.SliceMeshForBending(drawing.Mesh, 28f * Pixel, 0f);

        // The spring swings an unseen arm in place of the tail, and the mesh bends until its tip points the same way. A finger finds
        // the tip by the outline that turns with the arm, and the root by the one that stays.
        tail.Holding(Thing("Tip").With<PolygonShape>(shape => shape.Points = Outline.Hull(drawing)).With<Rotatable>(it =>
            {
                (it.m_LocalEndPoint, it.Mass) = (new(0f, drawing.Bounds.YMax), spring.Rotatable?.Mass ?? 1f);
                spring.m_Rotatable = it;
                tail.Object.Get<Rotatable>()?.DestroyNow();
            }))
            .With(out BendyMesh mesh, it => it.m_Renderer = renderer)
            .With<BendyPartDriver>(it => (it.m_BendyMesh, it.m_IsSpringUpdateDisabled) = (mesh, true));
        Loosen(who);
    }

    /// <summary>A tapering tail whose root stays put while its end swings, and wags at a touch.</summary>
    public static void WhipTail(CharacterTemplate who) =>
        Curve<BezierRenderer>(who, [new(-12f, 0f), new(25f, -10f), new(55f, -10f), new(76f, 16f)], width: new(30f, 7f));

    /// <summary>The same as a thin cord with a round end.</summary>
    public static void CordTail(CharacterTemplate who) =>
        Curve<KnobAndTubeBezierRenderer>(who, [new(0f, -10f), new(14f, -20f), new(36f, -26f), new(48f, -14f)], width: new(13f, 9f));

    /// <summary>Lets the tail swing farther than others do.</summary>
    internal static void Loosen(CharacterTemplate who) => who.Sketch.Then(_ => Feel.ShowyTail.Retune(who.Limbs.Spring("tail")));

    // The points are measured from the tail's pivot, in the units of the drawing: two ride on the body, two on the sprung joint.
    private static void Curve<T>(CharacterTemplate who, Vector2[] points, Vector2 width) where T : BezierRenderer
    {
        var (tail, drawing) = (who.Limbs["tail"], who.Kind.Drawing["tail"]);
        tail.Object.Get<MeshRenderer>()?.DestroyNow();
        tail.Object.Get<MeshHolder>()?.DestroyNow();
        tail.With(out T curve, it =>
            {
                (it.m_UpdateMode, it.m_SampleCount) = (BezierRenderer.UpdateMode.Once, 12);
                (it.m_ThicknessMode, it.m_LinearThickness) = (BezierRenderer.ThicknessMode.Linear, width * Pixel);
                it.m_ConstantColour = drawing.Mesh.Colors[0];
            })
            .With<BezierDriver>(it => it.m_BezierRenderer = curve);
        curve.StartPoint = Point(who.Trunk.Sketch, drawing.Pivot + points[0] * Pixel);
        curve.StartControl = Point(who.Trunk.Sketch, drawing.Pivot + points[1] * Pixel);
        curve.EndControl = Point(tail, points[2] * Pixel);
        curve.EndPoint = Point(tail, points[3] * Pixel);

        // It lies level, so that being carried sideways hardly moves it.
        Loosen(who);
        who.Mind.React.Pushing<PeriodicTorque>([who.Limbs.Spring("tail")], wag =>
        {
            (wag.m_Amp, wag.m_Freq) = (0.045f, 2f);
            wag.m_DutyCycle = 0.15f;
        });

        static Transform Point(Sketch parent, Vector2 place)
        {
            parent.Holding(Thing("Tail Point").At(place).As(out var point));
            return point.Transform;
        }
    }
}
