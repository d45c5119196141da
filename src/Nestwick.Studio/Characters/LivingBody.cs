using VantoCore.Depth;
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;

namespace Nestwick.Studio;

/// <summary>A body that breathes, blinks, looks, chews, reacts and sleeps; a <see cref="CharacterTemplate"/> makes it a piece.</summary>
internal sealed class LivingBody
{
    /// <summary>Builds a body without a face: that is put on later, as in <see cref="Drawn"/>, or in the game by a slot.</summary>
    /// <param name="kind">Its measures and its nature.</param>
    /// <param name="drawing">The groups that become its limbs.</param>
    /// <param name="looks">The expressions that its states show.</param>
    /// <param name="bite">Where food goes in, measured from the foot.</param>
    /// <param name="crown">Where a hat stands, measured from the foot.</param>
    public LivingBody(PieceKind kind, Drawing drawing, Expressions looks, Vector2 bite, Vector2 crown)
    {
        Kind = kind;
        Looks = looks;
        Bite = bite;
        Crown = crown;
        Limbs = new(kind, drawing);
        Trunk = new(Limbs.Root, kind, Feel.CastLean);

        // Breath on the root would be felt by every limb, and flap the arms.
        Breath = Thing("Breath").With(out Moveable breath);
        Trunk.Sketch.Then(body => body.Get<StretchingMotionReactor>()?.m_MotionSource = breath);
        Mind = new(kind, looks, Trunk, Limbs.Spring("head"), breath);

        // A seal's flippers lie at the end of its tail, and it does not stand on them.
        var legs = Limbs.Of("leg").ToList();
        if (legs.Select(leg => drawing[leg].Pivot.X).Distinct().Count() > 1) Legs = Limbs.Wrap("Legs", default, legs);

        Limbs["head"].Holding(Thing("Bite").At(bite - drawing["head"].Pivot).With<Layer>().With(out EatingMouth mouth));
        Trunk.Sketch.Holding(Thing("Splats").With(out Layer splats))
            .Then(_ => (mouth.m_MessageDispatcher, mouth.SplatLayer) = (Mind.Driver, splats));
        Mind.Sketch.With(out EatingMouthActivator appetite, it => it.Mouth = mouth);
        Mind.Idle.Sharing(appetite);
        Mind.Sleep.Sharing(appetite);

        // Whoever is held by one finger never looks about, but another may feed it.
        Mind.React.With(out SignalingRigBehaviour reacting, it => it.IsActivateEnabled = true).Sketch.Calling(reacting, mouth.Activate);
        (Appetite, Splats) = (appetite, splats);
    }

    public PieceKind Kind { get; }

    public Expressions Looks { get; }

    public Vector2 Bite { get; }

    public Vector2 Crown { get; }

    public Limbs Limbs { get; }

    public Trunk Trunk { get; }

    public Mind Mind { get; }

    /// <summary>The layer that holds the legs, if it stands on any.</summary>
    public Sketch? Legs { get; }

    public EatingMouthActivator Appetite { get; }

    /// <summary>The layer in which crumbs fly.</summary>
    public Layer Splats { get; }

    /// <summary>The face, unless that comes only in the game.</summary>
    public Face? Face { get; private set; }

    private Sketch Breath { get; }

    /// <summary>The body of one of the cast, all from its one drawing.</summary>
    public static LivingBody Drawn(PieceKind kind)
    {
        var drawing = kind.Drawing;
        var looks = new Expressions(drawing, drawing, kind.Voice, kind.Temperament.IsCheerful);

        // The plain mouth stays in for a moment, to mark where the face lies among the shapes of the head.
        var others = drawing.All("mouth-*").Select(mouth => mouth.Name).Where(name => name != "mouth-plain");
        var body = new LivingBody(kind, drawing.Without(["eyes-*", .. others]), looks, drawing.Point("bite"), drawing.Point("hat"));
        var mark = body.Limbs["mouth-plain"].Object.Transform;
        var face = FaceSketch.Make(looks, out var worn).At(looks.Middle - drawing["head"].Pivot);

        // A raven's beak is all mouth, and reaches far beyond the rest of its head.
        body.Limbs["head"].Holding(face.Outlined(looks.Resting.GetMesh(FacePartKey.Mouth)!));
        face.Object.Transform.SiblingIndex = mark.SiblingIndex;
        mark.SetParent(SceneObject.Asleep("Waste").Transform);
        body.Face = worn;
        return body;
    }

    /// <summary>Hangs mind, breath and body under an object with a <see cref="RigDriver"/> and a <see cref="Moveable"/>.</summary>
    public void AddTo(Sketch root, Vector2 foot = default)
    {
        root.Holding(Mind.Sketch, Breath, Trunk.Sketch.At(foot));
        if (Face is { } face) root.Then(_ => Mind.Give(face));
    }
}
