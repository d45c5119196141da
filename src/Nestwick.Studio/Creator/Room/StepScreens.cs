/*
 * Builds the step screens for the dressing room, which calls one method for each step and gets the
 * adapter back. Each of these goes through Screen, which makes the inactive, sliding root and puts
 * it into the shared Sketch, and then fills that root with something above, a chest and one or
 * more lists from Shelf. The chest comes before its lists, because they need its visibility
 * observer. The colour wheels share one swatch, and the costume screen repeats wheel and list for
 * each season behind tabs.
 */
using VantoCore.Depth;
using VantoKinlo.Creator;
using VantoKinlo.Creator.Views;
using VantoKinlo.Creator.Views.Controls;
using VantoPlayset.Core;
using static Nestwick.Studio.RoomParts;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>Makes the screens of the steps: a chest of choices that comes in from the right, and something above it.</summary>
internal sealed class StepScreens(Camera camera, Transform away, Transform inPlace)
{
    /// <summary>
    /// In the order of the enum's values. Costume pages, tabs and washing line meshes all follow
    /// it, and the names also pick drawings: a season needs a "Tab" drawing and a lower-case group
    /// in the washing line.
    /// </summary>
    private static readonly string[] s_Seasons = Enum.GetNames<Season>();

    /// <summary>
    /// One template for the wheels of all screens, built once with this object.
    /// </summary>
    private readonly ColorSample m_Swatch = MakeSwatch();

    /// <summary>All the screens made so far.</summary>
    public Sketch Sketch { get; } = Layered("Steps");

    /// <summary>A list under the washing line.</summary>
    public T Plain<T>(string chest, Shelf shelf) where T : PlainViewAdapter => Plain<T>(chest, shelf, WashingLine());

    /// <summary>A list under the colour wheel.</summary>
    public T Colored<T>(string chest, Shelf shelf) where T : ColoredItemViewAdapter =>
        Colored<T>(chest, shelf, (adapter, view) => adapter.m_ColoredItemView = view);

    /// <summary>The same for the wheelchairs.</summary>
    public WheelchairStepView Wheelchair(string chest, Shelf shelf) =>
        Colored<WheelchairStepView>(chest, shelf, (adapter, view) => adapter.m_ColoredPartView = view);

    /// <summary>Two rows that scroll together: what is worn, and what is held.</summary>
    public AccessoriesStepView Accessories(string chest)
    {
        // The rows lie 216 pixels apart and each takes fingers over a height of 216. About -361
        // that is -469 to -253, and about -145 it is -253 to -37, so the two areas meet without
        // overlapping.
        Screen(out AccessoriesStepView adapter, out MultiPlainItemStepView rows).Holding(
                WashingLine(),
                Chest(chest, out var seen),
                Layered("Worn").With(out PlainItemStepView worn).Holding(Shelf.Row(-361f).Make(worn, camera, seen, out var upper)),
                Layered("Held").With(out PlainItemStepView held).Holding(Shelf.Row(-145f).Make(held, camera, seen, out var lower)))
            .With<MultiScrollViewCoordinator>(coupling => coupling.m_ScrollViews = [upper, lower])
            .Then(_ => (adapter.m_MultiPlainItemStepView, rows.m_PlainItemStepViews) = (rows, [worn, held]));
        return adapter;
    }

    /// <summary>A list and a wheel for each season, behind tabs.</summary>
    public CostumeStepView Costume(string chest, Shelf shelf)
    {
        // One chest serves all the pages, so their lists share its window and its observer.
        var screen = Screen(out CostumeStepView adapter, out MultiTabColoredItemStepView pages)
            .Holding(Tabs(out var tabs), Chest(chest, out var seen))
            .Then(_ => (adapter.m_MultiTabColoredItemStepView, pages.m_TabSelector) = (pages, tabs));
        foreach (var season in s_Seasons)
        {
            // Each page adds itself to the end of the array, so page and tab of a season have the
            // same index. The spread needs an array that is not null to begin with. Pages start
            // inactive, or all the seasons would lie on top of each other.
            screen.Holding(Layered(season).Inactive()
                .With(out ColoredItemStepView page, page => pages.m_ColoredItemStepViews = [.. pages.m_ColoredItemStepViews, page])
                .Holding(ColourWheel(page), shelf.Make(page, camera, seen, out _)));
        }

        return adapter;
    }

    /// <summary>A list under a speech bubble with bars.</summary>
    public VoiceStepView Voice(string chest, Shelf shelf, CharacterPreviewBehaviour friend)
    {
        // The bubble takes the place of the washing line, centred on the chest's window.
        var bubble = VoiceBubble.Make(out var bars).At(Pixels(Shelf.MiddleX, -614f));
        var view = Plain<VoiceStepView>(chest, shelf, bubble);
        view.m_AudioVisualizer = bars;
        view.m_CharacterPreviewBehaviour = friend;
        view.m_ExpressionKeyword = nameof(Expressions.Giggling);
        return view;
    }

    /// <summary>
    /// Only the tint is handed to the sample as its renderer, so the rim and the glint are left out
    /// of the colouring. It has to be set before Build makes the template.
    /// </summary>
    private static ColorSample MakeSwatch()
    {
        var petal = Dressing("Swatch");
        Layered("Swatch").With(out ColorSample sample)
            .Holding(Picture(petal["rim"]), Picture(petal["tint"]).As(out var tint), Picture(petal["glint"]))
            .Then(_ => sample.m_Renderer = tint.Get<MeshRenderer>())
            .Build();
        return sample;
    }

    private static Sketch WashingLine()
    {
        // For each season, all the season groups are taken out of the drawing and its own is put
        // back, so mesh 0 shows the first season's things and none of the others'.
        var line = Dressing("WashingLine");
        string[] groups = [.. s_Seasons.Select(season => season.ToLowerInvariant())];
        return Picture(line)
            .With<SeasonalIcon>(icon => icon.m_SeasonalMeshes = [.. groups.Select(own => line.Without(groups).With(own).Mesh)]);
    }

    // The window is the mask of the cards. It is seen from its first pixel on, so the tiles load while the chest comes in.
    private static Sketch Chest(string colour, out ViewVisibilityObserver seen)
    {
        // The window writes stencil bit 1. Cards are drawn where that bit is set and write bit 2,
        // which the placeholders read in turn, so a change of these bits has to be made in Shelf
        // too.
        var chest = Dressing($"Chest{colour}");
        return Layered("Chest").At(Pixels(Shelf.MiddleX, -12f)).Holding(
            Picture(chest["body"]).With(out seen),
            Picture(chest["window"]).As(out var window)
                .With(out Masker masker, masker => masker.m_MaskBit = Shelf.WindowBit)
                .With<MaskCreator>(mask => (mask.m_MaskRenderer, mask.m_Maskers) = (window.Get<MeshRenderer>(), [masker])));
    }

    /// <summary>
    /// Arguments run from left to right, so Chest has to stand before the list that uses its
    /// observer.
    /// </summary>
    private T Plain<T>(string chest, Shelf shelf, Sketch above) where T : PlainViewAdapter
    {
        Screen(out T adapter, out PlainItemStepView view)
            .Then(_ => adapter.m_PlainItemView = view)
            .Holding(above, Chest(chest, out var seen), shelf.Make(view, camera, seen, out _));
        return adapter;
    }

    /// <summary>
    /// Adapters keep the coloured view in fields of different names, so the caller passes the
    /// assignment as wrap.
    /// </summary>
    private T Colored<T>(string chest, Shelf shelf, Action<T, ColoredItemStepView> wrap) where T : ColoredViewAdapter
    {
        Screen(out T adapter, out ColoredItemStepView view)
            .Then(_ => wrap(adapter, view))
            .Holding(ColourWheel(view), Chest(chest, out var seen), shelf.Make(view, camera, seen, out _));
        return adapter;
    }

    /// <summary>
    /// The screen is already in Sketch when it is returned, so callers only fill it and must not
    /// add it again. It starts inactive at the away place.
    /// </summary>
    private Sketch Screen<TAdapter, TView>(out TAdapter adapter, out TView view)
        where TAdapter : StepViewAdapter where TView : SlidingStepView
    {
        var screen = Layered(typeof(TAdapter).Name).Inactive()
            .Sliding(out var mover, away, inPlace)
            .With(out adapter)
            .With(out view, view => view.m_WaypointMover = mover);
        Sketch.Holding(screen);
        return screen;
    }

    // A nudge on a tap would first select the colour on the other side, so there is none.
    private Sketch ColourWheel(ColoredItemStepView view)
    {
        // Inactive, so whatever the wheel puts into this layer is out of sight.
        var parked = Thing("Parked").With(out Layer garbage).Inactive();
        // Only the plate is passed as the turning part; the front and the parked layer are held
        // beside it. Wheel sets its 16 detents, 22.5 degrees apart, before it runs this setup.
        return Wheel("Colours", camera, Shown(Dressing("ColourPlate")), out _, wheel =>
            {
                (wheel.m_OffsetDegrees, wheel.m_TapForceDegrees) = (270f, 0f);
                wheel.m_GarbageElementLayer = garbage;
                (view.m_ColorWheel, view.m_ColorSampler) = (wheel, m_Swatch);
            })
            .At(Pixels(Shelf.MiddleX, -826f))
            .Touchable(camera, SurfacePriority, 600f, 210f, Pixels(0f, 211f))
            .Holding(Shown(Dressing("ColourFront")), parked);
    }

    private Sketch Tabs(out TabSelector selector)
    {
        // Filled in the same loop, so a handle and its marker share an index.
        var (handles, markers) = (new List<Grabbable>(), new List<SceneObject>());
        var row = Layered("Tabs").Holding(Speaker("Pop", out var pop));
        foreach (var (index, season) in s_Seasons.Index())
        {
            // Tabs are 108 pixels apart and take fingers over 104, which leaves a gap of 4: the
            // first is at -415, the second at -307. Their priority is one above the friend's, so a
            // tab gets the finger where both are touched.
            var tab = Dressing($"Tab{season}");
            row.Holding(Layered(season).At(Pixels(-134f, -415f + 108f * index))
                .Touchable(camera, FriendPriority + 1, 104f, 104f, Pixels(-54f, 0f))
                .With(out Grabbable handle)
                .With<TouchAreaGrabber>()
                .Holding(Picture(tab["off"]), Picture(tab.With("on")["on"]).As(out var marker).Inactive()));
            handles.Add(handle);
            markers.Add(marker);
        }

        // Comes after the loop, since the arrays are copied from the lists and would miss any tab
        // added later.
        row.With(out TabSelector tabs, tabs =>
        {
            (tabs.m_Grabbables, tabs.m_ActiveTabs) = ([.. handles], [.. markers]);
            tabs.m_Audio = pop;
        });
        // The local exists because the lambda below cannot capture the out parameter.
        selector = tabs;
        return row.With<SeasonalTab>(seasonal => seasonal.m_TabSelector = tabs);
    }
}
