using VantoCore.Depth;
using VantoKinlo.Identifiers;
using VantoKinlo.Pieces;
using VantoKinlo.Playset;
using VantoKinlo.Rigs;
using VantoKinlo.Rigs.PostProcessors;
using VantoKinlo.Rigs.Watchers;
using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;
using VantoTouch;

namespace Nestwick.Studio;

/// <summary>A friend's body: the cast's living body, with a slot for all that can be worn and switches for what hides what.</summary>
/// <remarks>The creator edits only the slots of the body, so also those that ride on the head belong to it.</remarks>
internal sealed class FriendBody
{
    public const float Pixel = 1f / DrawingDesk.UnitsPerSceneUnit;

    /// <summary>A slot that nothing ever fills: an outfit that names only this one changes nothing.</summary>
    public const string BaseSlot = "base";

    // All heads have the same distances between their points.
    public static readonly Vector2 FaceAboveNeck = new(0f, 48f * Pixel), MouthBelowFace = new(0f, 22f * Pixel);
    private static readonly Vector2 s_HairAboveFace = new(0f, 16f * Pixel), s_HatAboveFace = new(0f, 70f * Pixel);
    private static readonly Vector2 s_BiteBelowFace = new(0f, 34f * Pixel);

    private readonly Dictionary<string, KinloSlot> m_Slots = [];
    private readonly Sketch m_Flags = Thing("Flags").With<Layer>();
    private readonly Sketch m_Switches = Thing("Switches");
    private readonly Shelves m_Shelves;
    private readonly Drawing m_Drawing;
    private readonly LivingBody m_Body;
    private readonly Vector2 m_Face;
    private readonly Sketch m_HairTop;
    private readonly Sketch m_HairJoint;

    public FriendBody(string name, Shelves shelves, Dyes dyes, Expressions looks, bool isPiece)
    {
        m_Shelves = shelves;
        m_Drawing = Art(name);
        m_Face = m_Drawing.Point("head") + FaceAboveNeck;
        var crown = m_Face + s_HatAboveFace;

        // A piece holds its hands out for toys. In the creator the arms hang as they are drawn, and so fit on a card.
        Dictionary<string, float> pose = isPiece ? [] : new() { ["arm-left"] = 0f, ["arm-right"] = 0f };
        var kind = new PieceKind(typeof(KinloMember00), 3f, "Cloth")
        {
            Drawing = m_Drawing,
            Height = crown.Y,
            Fits = [Fit.Cast],
            Pose = pose,
        };
        m_Body = new(kind, m_Drawing, looks, m_Face - s_BiteBelowFace, crown);

        // The skeleton goes by the depth of what is painted, and head and neck are empty as yet.
        foreach (var limb in new[] { "neck", "head" })
            m_Body.Limbs[limb].Object.Transform.SiblingIndex = m_Body.Limbs["arm-left"].Object.Transform.SiblingIndex - 1;

        // Before the watchers, so that those find the parts already switched when a rig is finished.
        Exclusive("costume-body", () => Named("wear-"));
        Exclusive("hood-front", () => Named("covering-").Append(m_Slots["hat"]));
        m_HairTop = Thing("Hair top").With<Layer>();
        m_HairJoint = Thing("HairJoint").At(m_Drawing.Point("head")).With<Layer>();
        DressTrunk();
        DressHead();
        Flag(BaseSlot);
        dyes.Dye(m_Body.Trunk.Sketch);
    }

    /// <summary>The ids of its slots.</summary>
    public IEnumerable<string> Slots => m_Slots.Keys;

    public static Drawing Art(string name) => DrawingDesk.Art.Get($"creator/{name}");

    /// <summary>Finishes it as the creator wants it: alive but no piece, standing on its origin.</summary>
    public Sketch Plain(CharacterPropertyIdentifierInfo voice)
    {
        var mind = m_Body.Mind;
        var root = Thing("Body").With<Layer>().With<Moveable>().With<RigDriver>()
            .With<MountedRigPostProcessor>(it => (it.m_LegsRoot, it.m_LegTiltAngle) = (m_Body.Legs?.Object.Transform, 20f))
            .With<KinloBehaviourCatalog>(catalog =>
            {
                catalog.m_RigBehaviourDriver = mind.Driver;
                catalog.m_BodyReaction = (CompoundBehaviour)mind.Hop.Compound;
                catalog.m_Idle = (CompoundBehaviour)mind.Idle.Compound;
                catalog.m_Look = mind.Look.Compound;
                catalog.m_EatReaction = (CompoundBehaviour)mind.Eat.Compound;
                catalog.m_FaceReaction = catalog.m_PositiveFaceReaction = (CompoundBehaviour)mind.React.Compound;
                catalog.m_Sleep = (CompoundBehaviour)mind.Sleep.Compound;
            })
            .Holding(Thing("Seat").At(0f, m_Drawing.Level("seat")).With<ButtAnchor>());
        m_Body.AddTo(root);
        Watch("hat", m_HairTop);
        return Finished(root, voice);
    }

    /// <summary>Finishes it as a piece of a playset.</summary>
    public Sketch Piece(CharacterPropertyIdentifierInfo voice)
    {
        var piece = PieceWorkshop.SelfContained(workshop => new CharacterTemplate(workshop, m_Body));
        m_Switches.With<KinloSocketWatcher>(it => (it.m_Socket, it.m_Target) = (piece.Top, m_HairTop.Object));

        // In a bed the body takes no fingers, and long hair is seen all the same.
        var reach = Rect.Around(default, new(2f * m_Body.Kind.Height));
        piece.Touchable<ColliderTouchArea>(m_HairJoint.With<LayerRankedTouchPriority>(), reach);
        return Finished(piece.Sketch, voice)
            .With<PlaysetKinloCharacterInitializer>(it =>
            {
                it.m_FoodSplatLayer = m_Body.Splats;
                (it.m_FaceSlot, it.m_HoodSlot) = (m_Slots["face"], m_Slots["hood-front"]);
            })
            .Then(_ => piece.Torso.TorsoVisualsRoots = [.. piece.Torso.TorsoVisualsRoots.Except([m_HairJoint.Object.Transform])]);
    }

    private Sketch Finished(Sketch root, CharacterPropertyIdentifierInfo voice) => root
        .With<FaceFactoryPostProcessor>(it => it.m_FaceSlot = m_Slots["face"])
        .With<VoiceApplier>(it => it.m_VoicePropertyIdentifier = voice)
        .Holding(m_Flags, m_Switches);

    private void DressTrunk()
    {
        foreach (var side in new[] { "left", "right" })
        {
            foreach (var flag in new[] { "shoes-hides-feet", "costume-hides-feet" })
                Watch(Flag(flag), m_Body.Limbs.Wrap($"foot-{side} unless {flag}", default, $"foot-{side}"));
            Hang($"leg-{side}", [.. Layers($"leg-{side}"), Slot($"shoe-{side}")]);
            Hang($"arm-{side}", Layers($"arm-{side}-under"));
            foreach (var limb in new[] { $"forearm-{side}", $"arm-{side}-over" }) BringToFront(m_Body.Limbs[limb].Object.Transform);
            Hang($"arm-{side}", Layers($"arm-{side}"));
        }

        // What a hand holds lies behind it, and stands upright however the arm rests.
        var forearm = m_Body.Limbs["forearm-left"].Object;
        var skin = Thing("Skin").At(m_Drawing["forearm-left"].Pivot).With<Layer>().Showing(m_Drawing["forearm-left"]);
        forearm.Get<MeshRenderer>().DestroyNow();
        forearm.Get<MeshHolder>().DestroyNow();
        Hang("forearm-left", [Slot("accessory-hand", m_Drawing.Point("hand-left")).Turned(-forearm.Transform.Angle), skin]);
        Hang("forearm-left", Layers("forearm-left"));
        Hang("forearm-right", Layers("forearm-right"));

        Hang("back", [Slot("accessory-back", m_Drawing.Point("back")), .. Layers("back")]);
        Hang("body", Layers("body"));
        Hang("neck", [.. Layers("neck"), Slot("accessory-neck", m_Drawing.Point("neck"))]);

        IEnumerable<Sketch> Layers(string group) => [Slot($"wear-{group}"), Slot($"costume-{group}")];
    }

    private void DressHead()
    {
        var (hair, neck) = (m_Face + s_HairAboveFace, m_Drawing.Point("head"));
        var standIn = StandIn();
        Hang("head",
        [
            Slot("covering-back", hair),
            Slot("hood-back", hair),
            Unless(Slot("ears", m_Face), "hair-hides-ears", "covering-hides-ears", "hood-hides-ears"),
            Slot("head", m_Face),
            standIn,
            Slot("skin", m_Face),
            Slot("eyewear-back", m_Face),
            Slot("face", m_Face),
            Slot("eyewear-front", m_Face),
            Unless(Slot("hair-front", hair), "covering-hides-hair", "hood-hides-hair"),
            m_HairTop.Holding(Unless(Slot("hair-top", hair), "covering-hides-top", "hood-hides-top")),
            Slot("covering-front", hair),
            Slot("hood-front", hair),
            Slot("hat", m_Face + s_HatAboveFace),
        ]);
        Watch("head", standIn);
        var head = m_Body.Limbs["head"].With<PolygonShape>(shape => shape.Points = Outline.Hull(Art("HeadRound")));
        BringToFront(head.Object.Transform.Find("Bite"));

        // Long hair lies behind the whole body, and turns with the head all the same.
        var dock = m_Body.Limbs.Dock("head");
        m_Body.Trunk.Sketch.Holding(m_HairJoint.With<MoveableAnchor>(anchor => (anchor.m_Dock, anchor.RotationTracking) = (dock, 1f))
            .Holding(Unless(Slot("hair-back", hair), "covering-hides-hair", "hood-hides-hair").At(-neck)));
        m_HairJoint.Object.Transform.SiblingIndex = m_Body.Limbs["back"].Object.Transform.SiblingIndex + 1;
    }

    private static void BringToFront(Transform? thing) => thing?.SiblingIndex = (thing.Parent?.ChildCount ?? 1) - 1;

    /// <summary>The head of a body that has none, as the creator shows it where bodies are chosen.</summary>
    private Sketch StandIn() => Thing("Stand-in head").At(m_Face).With<Layer>().Holding(
        new[]
        {
            Art("HeadRound").About(FaceAboveNeck),
            Art("Mouths").Only("mouth-happy").About(MouthBelowFace),
            Art("Eyes"),
            Art("HairCrop").About(-s_HairAboveFace),
        }.Select(drawing => Thing(drawing.Name).With<Layer>().Showing(drawing)));

    /// <summary>Hangs things that are placed as in the whole drawing on a limb, in front of what it has.</summary>
    private void Hang(string limb, IEnumerable<Sketch> things) =>
        m_Body.Limbs[limb].Holding([.. things.Select(thing => thing.At(thing.Object.Transform.LocalXY - m_Drawing[limb].Pivot))]);

    private Sketch Slot(string id, Vector2 point = default)
    {
        var slot = Thing($"[{id}]").At(point).With<Layer>().With(out KinloSlot made, it => it.m_Identifier = m_Shelves.Slot(id));
        m_Slots.Add(id, made);
        return slot;
    }

    /// <summary>A slot that shows nothing, and is only ever asked whether it is filled.</summary>
    private string Flag(string id)
    {
        if (!m_Slots.ContainsKey(id)) m_Flags.Holding(Slot(id));
        return id;
    }

    /// <summary>Wraps a thing once for each flag that hides it: two watchers on one object would undo each other.</summary>
    private Sketch Unless(Sketch thing, params string[] flags) =>
        flags.Aggregate(thing, (inner, flag) => Watch(Flag(flag), Thing($"Unless {flag}").With<Layer>().Holding(inner)));

    private Sketch Watch(string slot, Sketch hidden)
    {
        m_Switches.With<KinloSlotWatcher>(watcher =>
        {
            (watcher.m_Slot, watcher.m_IsInverted) = (m_Slots[slot], true);
            watcher.m_TargetObjects = [hidden.Object];
        });
        return hidden;
    }

    private void Exclusive(string primary, Func<IEnumerable<KinloSlot>> secondaries) =>
        m_Switches.With<KinloExclusiveSlotManager>(it => (it.m_PrimarySlot, it.m_SecondarySlots) = (m_Slots[primary], [.. secondaries()]));

    private IEnumerable<KinloSlot> Named(string prefix) =>
        m_Slots.Where(slot => slot.Key.StartsWith(prefix, StringComparison.Ordinal)).Select(slot => slot.Value);
}
