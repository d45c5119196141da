using VantoCore.Depth;
using VantoKinlo.Colors;
using VantoKinlo.Content;
using VantoKinlo.Playset;
using VantoKinlo.Rigs;
using VantoPlayset.Core;
using static Nestwick.Studio.FriendBody;
using Cut = System.Collections.Generic.Dictionary<string, VantoKinlo.Content.PartInfo>;

namespace Nestwick.Studio;

/// <summary>Cuts the drawings of the creator into parts, and tells the slot of each.</summary>
internal sealed class Tailor(Shelves shelves, Dyes dyes, Expressions looks)
{
    /// <summary>The school's own hats are drawn for smaller heads.</summary>
    private const float HatScale = 1.15f, HatSink = 8f * Pixel;

    private static readonly Dictionary<string, string> s_Hidden = new()
    {
        ["ear-left"] = "ears",
        ["hair-front"] = "hair",
        ["hair-top"] = "top",
        ["foot-left"] = "feet",
    };

    /// <summary>Those whose larger share is drawn in the second marker.</summary>
    private static readonly string[] s_Turned =
    [
        "CoveringHeadscarf", "CoveringTurban", "CoveringBandana",
        "AccessoryScarf", "AccessoryMedal", "AccessorySatchel", "AccessoryBalloon", "AccessorySnail",
    ];

    /// <summary>A knob in place of a head, for showing clothes by themselves.</summary>
    public PartInfo HeadPeg => Part("HeadPeg", DrawingDesk.Art.Get("dressing/HeadPeg").About(FaceAboveNeck).Mesh);

    public Cut Head(string name)
    {
        var head = Art(name);
        var face = head.Point("face");
        return new()
        {
            ["head"] = Part(name, head.Without("ear-*").About(face).Mesh),
            ["ears"] = Part($"{name}.ears", head.Only("ear-*").About(face).Mesh),
            ["face"] = shelves.Part("Face", () =>
            {
                var features = FaceSketch.Make(looks, out _);
                var mouth = features.Object.Transform.Find("Mouth")?.Object.Get<MeshRenderer>();
                return dyes.DyeSkin(Thing("Face").Holding(features), mouth ?? throw new ContentException("A face needs a mouth."));
            }),
        };
    }

    /// <summary>A drawing that is one part.</summary>
    public Cut Whole(string name, string slot, ColorSwatchInfo? swatch = null) =>
        new() { [slot] = Part(name, Art(name).Mesh, swatch is null ? null : (Markers(name), swatch)) };

    /// <summary>A part for each group of a drawing, and a flag for each thing that it hides.</summary>
    /// <param name="name">The drawing.</param>
    /// <param name="sort">What the slots of its flags begin with.</param>
    /// <param name="slotOf">The slot for the name of a group.</param>
    /// <param name="swatch">What it shows unless a record names another.</param>
    /// <param name="markers">The colours that the swatch replaces, if not the usual ones.</param>
    public Cut InGroups(string name, string sort, Func<string, string> slotOf, ColorSwatchInfo swatch, Rgba[]? markers = null)
    {
        var cut = new Cut();
        foreach (var (group, mesh) in Art(name).All("*").SelectMany(Coats).Where(coat => !coat.Mesh.Indices.IsEmpty))
            cut[slotOf(group)] = Part($"{name}.{group}", mesh, (markers ?? Markers(name), swatch));
        foreach (var hidden in Art(name).Words("hides").Where(s_Hidden.ContainsKey))
            cut[$"{sort}-hides-{s_Hidden[hidden]}"] = shelves.Part("Flag", () => Thing("Flag"));
        return cut;
    }

    /// <summary>A hat: one of the creator's own, or else one of the school's.</summary>
    public Cut Hat(string name, Type kind)
    {
        var like = DrawingDesk.Art.Has($"creator/{name}") ? null : PieceKinds.Get(name);
        var hat = new PieceKind(kind, like?.Mass ?? 0.4f, like?.Material ?? "Cloth")
        {
            Drawing = like?.Drawing ?? Art(name),
            Fits = [Fit.Thing, Fit.Hat, Fit.Hook],
        };
        var mesh = like is null ? hat.Drawing.Mesh : Placed(hat.Drawing.Mesh, HatScale, new(0f, -HatSink));
        var dye = (dyes.ClothMarkers(), dyes.Cloth("cocoa"));
        return new() { ["hat"] = shelves.Part(name, () => dyes.Dye(Showing(name, mesh), dye), () => dyes.Dye(Piece(hat, mesh), dye)) };
    }

    /// <summary>A wheelchair, with the slot that a body sits in.</summary>
    public PartInfo Wheelchair(string name, Type kind)
    {
        var (drawing, dye) = (Art(name), (dyes.Markers("chair"), dyes.Chairs.Swatches![0]!));
        var chair = new PieceKind(kind, 5f, "Metal") { Drawing = drawing, Fits = [], IsSeat = true, Top = drawing.Point("seat").Y };
        return shelves.Part(name,
            () => dyes.Dye(Showing(name, drawing.Mesh), dye).Holding(Seat().With<ButtAnchor>()),
            () => dyes.Dye(Piece(chair, drawing.Mesh), dye).With<WheelchairMark>().Holding(Seat()));

        // In a playset the body goes on into the piece's own socket, which aligns it.
        Sketch Seat() => Thing("Seat slot").At(drawing.Point("seat")).With<Layer>()
            .With<KinloSlot>(slot => (slot.m_Identifier, slot.m_AlignableAnchor) = (shelves.Slot("seat"), slot.Get<ButtAnchor>()));
    }

    /// <summary>A group's own shapes. A sleeve paints its shade before the forearm and itself after it, so it comes in two.</summary>
    private static IEnumerable<(string Name, TriangleMesh Mesh)> Coats(Drawing group)
    {
        var rig = group.AddRigTo(SceneObject.Asleep("Drawing Board").Transform);
        if (rig.Root.Get<MeshRenderer>()?.Mesh is not { } under
            || rig.Find($"{group.Name}-over")?.Get<MeshRenderer>()?.Mesh is not { } over)
            return [(group.Name, group.Without("*").About(default).Mesh)];
        return [($"{group.Name}-under", Placed(under, 1f, group.Pivot)), (group.Name, Placed(over, 1f, group.Pivot))];
    }

    private static Sketch Showing(string name, TriangleMesh mesh) => Thing(name).Now(item => MeshRenderer.AddTo(item, mesh));

    private static Sketch Piece(PieceKind kind, TriangleMesh mesh)
    {
        var piece = PieceWorkshop.SelfContained(workshop => new ThingTemplate(workshop, kind));
        piece.Trunk.Sketch.Object.Get<MeshHolder>()?.Mesh = mesh;
        return piece.Sketch.With<PlaysetKinloBasicInitializer>();
    }

    private static TriangleMesh Placed(TriangleMesh mesh, float scale, Vector2 offset) =>
        new([.. mesh.Positions.ToArray().Select(corner => corner * scale + offset.WithZ(0f))], mesh.Indices, mesh.Colors)
        {
            Name = mesh.Name,
        };

    private Rgba[] Markers(string name) => dyes.ClothMarkers(isTurned: s_Turned.Contains(name));

    private PartInfo Part(string id, TriangleMesh mesh, (Rgba[], ColorSwatchInfo)? own = null) =>
        shelves.Part(id, () => dyes.Dye(Showing(id, mesh).Outlined(mesh), own));
}
