using VantoCore.Depth;
using VantoPlayset.Core;
using VantoPlayset.Panning;
using VantoPlayset.Parallax;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>The camera, which stands still, and all that moves the school past it.</summary>
internal sealed class PanRig
{
    /// <summary>How far the school can be pulled past either end.</summary>
    public const float Bleed = 1.2f;

    private const float FocalLength = 10f;

    private readonly Sketch m_Rig;
    private readonly Sketch m_Layers;

    public PanRig(SchoolLayout layout)
    {
        // Every layer takes an eighth of a unit, and the supplies never stop adding some.
        var eye = Thing("Camera").At(0f, View.Y / 2f, -4000f).With(out Camera camera, camera =>
        {
            camera.IsMain = true;
            camera.HalfHeight = View.Y / 2f;
            camera.Far = 4010f;
            camera.LayerMask = 1;
        });
        Content = Layered("Content").With(out Moveable content)
            .With(out ParallaxProjector projector, projector => projector.m_FocalLength = FocalLength);
        m_Layers = Thing("Layers").With(out Layer layers);

        m_Rig = Thing("Pan rig")
            .With(out Grabbable grabbable)
            .With(out PanBounds bounds, bounds =>
            {
                bounds.m_MarginLeft = layout.Left + View.X / 2f;
                bounds.m_MarginRight = layout.Right - View.X / 2f;
                bounds.m_BleedLimit = Bleed;
            })
            .With<PanDamper>(damper => damper.m_Damping = 0.08f)
            .With<PanGrabber>(grabber =>
            {
                grabber.m_Camera = camera;
                grabber.m_IsGrabEnabled = true;
                grabber.m_DragOverAllowance = 0.3f;
                grabber.m_Priority = -100;
            })
            .With(out PanTargetTracker tracker, tracker =>
            {
                (tracker.m_Moveable, tracker.m_Camera) = (content, camera);
                (tracker.m_Strength, tracker.m_ResponseFade) = (0.005f, 1f);

                // The view follows a carried thing only at its very edge, or it would slide away from what the child aims at.
                tracker.m_SafeArea = 0.85f;
            })
            .With<PanDragger>(dragger =>
            {
                (dragger.m_Moveable, dragger.m_TargetTracker) = (content, tracker);
                dragger.m_Stiffness = 0.6f;
            })
            .With<PanLimiter>(limiter =>
            {
                (limiter.m_Moveable, limiter.m_Grabbable) = (content, grabbable);
                limiter.m_SpringStiffness = 0.03f;
                limiter.m_SpringDamping = 0.5f;
                limiter.m_BleedStepLimit = 0.15f;
            })
            .With(out PanController controller)
            .With(out Confiner confiner, confiner =>
            {
                confiner.m_Bounds = bounds;
                confiner.m_Camera = camera;
                confiner.m_Projector = projector;
                confiner.m_BoundaryInset = 0.8f;
            })
            .Holding(eye);
        Camera = camera;
        Layers = layers;
        Controller = controller;
        Confiner = confiner;
    }

    /// <summary>The size of the view in scene units.</summary>
    public static Vector2 View { get; } = SchoolLayout.Scene(1280f, -720f);

    public Camera Camera { get; }

    public PanController Controller { get; }

    public Confiner Confiner { get; }

    /// <summary>The root of all depth layers.</summary>
    public Layer Layers { get; }

    /// <summary>The object that is panned.</summary>
    public Sketch Content { get; }

    /// <summary>A layer of the content that stays behind the pan by a share of it, and is centred when the view is at some x.</summary>
    public static Sketch Distant(string name, float middle, float parallax) => Layered(name).At(middle * (1f - parallax), 0f)
        .With<ParallaxTransform>(node =>
            (node.m_LocalParallaxPosition, node.m_LocalParallaxDepth) = (new(middle, 0f), FocalLength * parallax / (1f - parallax)));

    /// <summary>The rig around its layers, farthest first; <see cref="Content"/> is one of them.</summary>
    public Sketch Make(params IEnumerable<Sketch> layers) => m_Rig.Holding(m_Layers.Holding(layers));
}
