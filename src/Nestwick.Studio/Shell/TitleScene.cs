using Standalone.Project;
using Standalone.Title.Effect;
using VantoEasing;
using VantoUtils;
using static Nestwick.Studio.ShellParts;
using Wave = Standalone.Title.Effect.BoatRock.SinusoidParams;

namespace Nestwick.Studio;

/// <summary>The school from outside on a breezy day, with friends who wave. The title overlay puts its button into the doorway.</summary>
internal static class TitleScene
{
    public static Sketch Make() => Thing("Title")
        .With<OrblyStandaloneTitleSceneController>(title => title.Music = SoundDesk.Clip("TitleTune"))
        .Holding(
            SceneCamera(Paper, out var camera),
            Doorway(camera),
            Thing("Outside").At(0f, 0f, 2f).Now(Outside),
            Thing("Name").At(0f, 0f, 1f).Now(Name),
            Friend("Wilo", wavesWith: "left", beat: 0f).At(-6.1f, 1.9f, 0.4f).Scaled(0.72f),
            Friend("Tobble", wavesWith: "right", beat: 0.3f, lift: 0.3f).At(-3.8f, 1.3f, 0.2f).Scaled(0.66f),
            Friend("Teb", wavesWith: "left", beat: 0.6f).At(4.7f, 1.5f, 0.2f).Scaled(0.76f));

    /// <summary>Once the overlay's button is tapped, its double swings open as a door, and a friend waves the child in.</summary>
    private static Sketch Doorway(Camera camera)
    {
        var door = Ui("ButtonPlay").Centered();
        var swing = FlipBook.Bending(door, frames: 28, framesPerSecond: 60, (corner, phase) => Swing(corner, phase, door.Bounds.X));

        // He grows about his chest: the door starts small too, and would not cover feet that stood on the floor from the first.
        var host = Friend("Barsk", wavesWith: "right", beat: 0f).At(0f, -1.35f).Scaled(0.68f);
        return Thing("Doorway").At(0f, 0f, 0.6f)
            .Holding(Thing("Welcome").Inactive().As(out var welcome).Holding(
                Thing("Host").At(-0.1f, 4.6f, 0.1f).SpringingUp(percent: 50f).Holding(host),
                Thing("Door").At(TitleViewSketch.ButtonCenter / DrawingDesk.UnitsPerSceneUnit + camera.Transform.LocalXY)
                    .SpringingUp(percent: 15f).Playing(swing)))
            .With<DoorwayWelcome>(effect =>
            {
                (effect.m_Welcome, effect.m_Camera) = (welcome, camera);
                effect.m_CloseUpCenter = new(0f, 4.9f);
                effect.m_CloseUpHalfHeight = 2.6f;
                effect.m_Seconds = 0.75f;
            });
    }

    private static void Outside(SceneObject place)
    {
        var backdrop = Ui("TitleBackdrop");
        var rig = backdrop.Without("cloth").AddRigTo(place.Transform);
        rig["sun"].Author<PulseScaleBehaviour>(pulse => (pulse.AmplitudeInPercent, pulse.PeriodInFrames) = (4, 300));
        Rock(rig["crown"], turn: new(1.2f, 0.17f));
        foreach (var (i, flower) in backdrop.All("flower-*").Index()) Rock(rig[flower.Name], turn: new(4f, 0.3f, -0.13f * i));
        foreach (var (i, cloud) in backdrop.All("cloud-*").Index())
            Drift(rig[cloud.Name], new(0.9f - 0.1f * i, 0.035f + 0.006f * i, 0.5f * i));

        var cloth = Thing("Cloth").Playing(FlipBook.Bending(backdrop["cloth"], frames: 40, framesPerSecond: 30, Flutter), loops: true);
        cloth.At(backdrop["cloth"].Origin - backdrop["pole"].Origin, Drawing.UsualDepthStep / 2f)
            .Build().Transform.SetParent(rig["pole"].Transform, keepScenePose: false);
    }

    private static void Name(SceneObject place)
    {
        foreach (var (i, letter) in Ui("TitleName").All("letter-*").Index())
            Rock(letter.AddTo(place.Transform), turn: new(2.5f, 0.4f, 0.25f - 0.11f * i), bob: new(0.04f, 0.4f, -0.11f * i));
    }

    private static Sketch Friend(string name, string wavesWith, float beat, float lift = 1f)
    {
        var drawing = DrawingDesk.Art.Get($"cast/{name}").Without("eyes-*", "mouth-*").With("eyes-plain", "pupils-plain", "mouth-happy");
        var friend = SceneObject.Asleep(name);
        var rig = drawing.AddRigTo(friend.Transform);
        Ui("GroundShadow").AddTo(friend.Transform, z: 0.05f);
        Rock(rig["head"], turn: new(3f, 0.23f, beat), bob: new(0.03f, 0.46f, beat));
        Rock(rig["tail"], turn: new(6f, 0.6f, beat));

        var (arm, forearm, up) = (rig[$"arm-{wavesWith}"], rig[$"forearm-{wavesWith}"], wavesWith == "left" ? -1f : 1f);
        Hang(arm, 60f * lift * up);
        Hang(forearm, 70f * lift * up);
        Rock(arm, turn: new(10f, 0.9f, beat));
        Rock(forearm, turn: new(18f, 0.9f, beat - 0.15f));
        return friend;
    }

    private static void Rock(SceneObject item, Wave turn = default, Wave bob = default) =>
        item.Author<BoatRock>(rock =>
        {
            rock.m_RotationSine = turn;
            rock.m_BobSine = bob;
            rock.m_MaxVelocity = 0f;
        });

    /// <summary>Bobbing inside a frame that lies on its side is drifting.</summary>
    private static void Drift(SceneObject cloud, Wave wave)
    {
        Hang(cloud, -90f);
        Rock(Hang(cloud, 0f), bob: wave);
        cloud.Transform.LocalAngle = 90f;
    }

    /// <summary>Puts an object into a turned holder at its place, and returns that: rocking overwrites an object's own turn.</summary>
    private static SceneObject Hang(SceneObject item, float degrees)
    {
        var holder = new SceneObject($"{item.Name}-holder", item.Transform.Parent).Transform;
        (holder.LocalPosition, holder.LocalAngle) = (item.Transform.LocalPosition, degrees);
        item.Transform.SetParent(holder, keepScenePose: false);
        item.Transform.LocalPosition = default;
        return holder.Object;
    }

    /// <summary>A turn about an upright hinge, towards the viewer: the far edge grows as it comes nearer.</summary>
    private static Vector3 Swing(Vector3 corner, float phase, float hinge)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Cubic.EaseOut(0f, 115f, phase)));
        var reach = corner.X - hinge;
        return new(hinge + reach * cos, corner.Y * (1f + 0.05f * reach * sin), corner.Z);
    }

    /// <summary>A wave that runs out from the pole.</summary>
    private static Vector3 Flutter(Vector3 corner, float phase) =>
        corner + Vector3.UnitY * 0.1f * corner.X * MathF.Sin(MathF.Tau * (corner.X / 2.6f - phase));
}
