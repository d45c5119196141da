/*
 * Builds the object tree of the creator scene in one constructor: camera, waypoints, the hub
 * flower, the podium with the friend, a screen for each step, and the root that ties them to the
 * scene controller. The order matters, for hub, podium and screens need the camera and their
 * waypoints, the voice screen needs the friend's behaviour, and the root view needs them all. What
 * was built stays reachable through properties, so CreatorChapter can hand the room to the service
 * before it adds Root to the scene. Serve connects one controller to the three parts that work
 * with it.
 */
using VantoAudio;
using VantoCore.Depth;
using VantoKinlo.Creator;
using VantoKinlo.Creator.Views;
using VantoKinlo.Creator.Views.Controls;
using VantoNavigation.Depth;
using VantoPlayset.Looking;
using VantoPlayset.Rigs;
using static Nestwick.Studio.RoomParts;
using static Nestwick.Studio.SchoolParts;
using PreviewSetting = VantoKinlo.Creator.Views.CharacterCreatorView.PreviewSetting;

namespace Nestwick.Studio;

/// <summary>All that the child sees and hears of the creator. What there is to choose comes from the service that is put into it.</summary>
internal sealed class DressingRoom
{
    // The depth of a long list of characters, at an eighth of a unit for each of their layers, with plenty to spare.
    private const float Depth = 2000f;

    /// <summary>
    /// Podium makes it. It is kept because the voice screen, the scene controller and Serve all
    /// need this same instance.
    /// </summary>
    private readonly CharacterPreviewBehaviour m_Life;

    public DressingRoom()
    {
        // The camera stands Depth units before the origin and sees 10 units past it, so layers can
        // pile up in between. At an eighth of a unit each, 2000 units hold 16000 of them.
        var eye = ShellParts.SceneCamera(ShellParts.Paper, out var camera).At(Pixels(0f, -360f), -Depth)
            .Then(_ => camera.Far = Depth + 10f);
        // Has to exist before the first call of Waypoint, which adds to it.
        var waypoints = Thing("Waypoints");
        var hub = Sunflower.Make(camera, Waypoint("Hub away", 0f, 530f), Waypoint("Hub", 0f, -90f), out var hubView);
        // For a step the friend moves 404 pixels to the left, which leaves the right to the chest
        // around x = 244.
        var podium = Podium.Make(camera, Waypoint("Middle", 0f, -62f), Waypoint("Side", -404f, -62f), out var preview, out m_Life);
        // Sliding stands a screen at the first of its places, so it waits 900 pixels to the right
        // until its mover brings it to 0.
        var screens = new StepScreens(camera, Waypoint("Step away", 900f, 0f), Waypoint("Step", 0f, 0f));
        (Hub, Preview) = (hubView, preview);

        // The touch area is 486 wide about x = 244, so it runs from 1 to 487, and the first card
        // begins inside it at 19.
        Body = screens.Colored<BodyStepView>("Narrow", Shelf.Tall.Figures(1f) with { Left = 19f, Reach = new(486f, 440f) });
        Head = screens.Plain<HeadShapeView>("Plum", Shelf.Short.Busts(0.72f));
        Skin = screens.Colored<SkinFeatureStepView>("Lagoon", Shelf.Short.Busts(0.86f));
        Hair = screens.Colored<HairStepView>("Blue", Shelf.Long.Busts(0.72f));
        Eyewear = screens.Colored<EyewearStepView>("Plum", Shelf.Short.Busts(0.72f));
        Covering = screens.Colored<HeadCoveringStepView>("Blue", Shelf.Short.Busts(0.72f));
        Hat = screens.Plain<HatStepView>("Lagoon", Shelf.Long.Busts(0.62f));
        Clothing = screens.Colored<ClothingStepView>("Plum", Shelf.Long.Figures(0.8f));
        Footwear = screens.Plain<FootwearStepView>("Lagoon", Shelf.Long);
        Accessories = screens.Accessories("Blue");
        Costume = screens.Costume("Plum", Shelf.Tall.Figures(0.8f));
        // Zoom shrinks the list but not its touch area, since Shelf divides Reach by it. A cell of
        // 216 pixels comes out about 163 wide, while fingers still get the full 720.
        Wheelchair = screens.Wheelchair("Lagoon", Shelf.Tall.Figures(0.7f) with { Left = -103f, Zoom = 0.756f });
        Voice = screens.Voice("Lagoon", Shelf.Short, m_Life);

        var backdrop = Dressing("Backdrop");
        // The wall is sorted to -2 and the podium's mirror to -1, so the wall is drawn first and
        // the mirror next, whatever their depth.
        var layers = Thing("Layers").With(out Layer rootLayer).Holding(
            Thing("Hidden rig").With(out Layer hidden),
            Picture(backdrop["layer-0-wall"]).Sorted(-2),
            hub,
            Picture(backdrop["layer-1-floor"]),
            podium,
            screens.Sketch,
            Button("ButtonToHub", "Back", camera, out var back).At(Pixels(-574f, -654f)),

            // On the floor, where neither the school nor the title has a button: a second tap would hit it.
            Button("ButtonLeave", "Tap", camera, out var leave).At(Pixels(562f, -126f)));

        // The root view comes after all that it sets up, and finds it awake.
        Root = Thing("Dressing room")
            .With(out CharacterCreatorSceneController scene)
            .With(out RigManager rigs)
            .With<LookTargetMap>()
            .With<EarlyCollector>()
            .With<LayerRootHelper>(helper => helper.m_RootLayers = [rootLayer])
            .Holding(eye, waypoints, Music(out var music), layers, Thing("Views").With(out CharacterCreatorView view, view =>
            {
                (view.m_HubStepView, view.m_CharacterPreview) = (hubView, preview);
                (view.m_BackButton, view.m_ViewOptions) = (back, ViewOptions());
            }))
            .Then(_ =>
            {
                (scene.m_CharacterCreatorView, scene.m_NavigateBackButton) = (view, leave);
                (scene.m_CharacterPreviewBehaviour, scene.m_RigManager) = (m_Life, rigs);
                scene.m_MusicController = music;
            });
        Scene = scene;
        View = view;
        HiddenLayer = hidden;

        // Adds a named place and returns its transform for a mover to aim at. Sliding copies the
        // local position of the first place, which fits only while neither Waypoints nor Layers is
        // moved from the origin they share under the root.
        Transform Waypoint(string name, float x, float y)
        {
            waypoints.Holding(Thing(name).At(Pixels(x, y)).As(out var place));
            return place.Transform;
        }
    }

    /// <summary>The scene's one object.</summary>
    public Sketch Root { get; }

    public CharacterCreatorSceneController Scene { get; }

    public CharacterCreatorView View { get; }

    public HubStepView Hub { get; }

    public CharacterPreview Preview { get; }

    /// <summary>Where the editing service keeps the rig that nobody sees.</summary>
    public Layer HiddenLayer { get; }

    /// <summary>
    /// Like the other steps, it starts inactive at its away place, under the one sketch of the step
    /// screens.
    /// </summary>
    public BodyStepView Body { get; }

    public HeadShapeView Head { get; }

    public SkinFeatureStepView Skin { get; }

    public HairStepView Hair { get; }

    public EyewearStepView Eyewear { get; }

    public HeadCoveringStepView Covering { get; }

    public HatStepView Hat { get; }

    public ClothingStepView Clothing { get; }

    public FootwearStepView Footwear { get; }

    public AccessoriesStepView Accessories { get; }

    public CostumeStepView Costume { get; }

    public WheelchairStepView Wheelchair { get; }

    public VoiceStepView Voice { get; }

    /// <summary>Lets the scene and the friend work for an editing service.</summary>
    public void Serve(CharacterCreatorController creator) =>
        Scene.m_CharacterCreator = Preview.m_CharacterCreator = m_Life.m_CharacterCreator = creator;

    /// <summary>
    /// The collection is made before the controller that is given it. It picks one of two looping
    /// tunes at random when it is enabled.
    /// </summary>
    private static Sketch Music(out CharacterCreatorMusicController music) => Thing("Music").With<AudioSet>()
        .Holding(Thing("CreatorMusic")
            .With(out AudioSetElementCollection tunes, tunes => tunes.Mode = AudioSetElementCollection.Modes.RandomOnEnable)
            .With<AudioSetElement>(tune => (tune.AudioClip, tune.Loop) = (SoundDesk.Clip("CreatorTune"), true))
            .With<AudioSetElement>(tune => (tune.AudioClip, tune.Loop) = (SoundDesk.Clip("MirrorTune"), true)))
        .With(out music, music => music.m_AudioCollection = tunes);

    // In the order of the icons on the flower.
    private List<CharacterCreatorView.ViewOptionData> ViewOptions()
    {
        (Component View, string Icon)[] steps =
        [
            (Clothing, "Clothing"), (Hair, "Hair"), (Head, "Head"), (Body, "Body"), (Skin, "Skin"), (Eyewear, "Eyewear"),
            (Covering, "Covering"), (Voice, "Voice"), (Wheelchair, "Wheelchair"), (Accessories, "Accessory"), (Costume, "Costume"),
            (Footwear, "Footwear"), (Hat, "Hat"),
        ];
        // The hub comes first, without an icon and with a preview setting of its own, and the
        // thirteen steps follow. So Clothing has index 1 and Hat index 13. The step properties are
        // read here, so the constructor must have set them before, or the list would hold null
        // views.
        List<CharacterCreatorView.ViewOptionData> options = [new(Hub, null, PreviewSetting.Hub)];
        foreach (var (view, icon) in steps) options.Add(new(view, Sunflower.Icon(icon), PreviewSetting.Side));
        return options;
    }
}
