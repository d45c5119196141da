/*
 * Checks springs, docks and sound switches on toys that a simulated finger carries about. Enliven
 * hangs a springy picture at a toy's foot and ties the toy's socket to it, so that whatever stands
 * on the toy leans along. The two motion tests record the extremes of angle and height in an
 * OnDidRotate handler while Host.Step advances the frames, then compare them with ranges. The
 * sound test uses no springs: it enables one audio component by grab state and another by socket,
 * then reads their levels.
 */
using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;
using VantoSignalFlow;

namespace Tests;

/// <summary>Springs, docks and sounds together, wired as a toy wires them.</summary>
public sealed class LivelyToyTests : ToyBoxTest
{
    /// <summary>
    /// The rigs have to drive themselves, as no scene controller is authored in these tests.
    /// </summary>
    public LivelyToyTests() => Make.Place("rigs").Author<RigManager>(rigs => rigs.m_IsSelfDriving = true);

    [Fact]
    public void A_toy_leans_back_as_it_is_carried_off_and_squashes_as_it_lands()
    {
        var toy = Box.Toy(0f);
        var look = Enliven(toy);
        var finger = Carry(toy, 0f, 2f).Hold(120);
        var (lean, squash) = (0f, 1f);
        // Positive degrees turn counterclockwise, so a drag to the right shows up as a positive
        // lean; a lean the other way is not recorded.
        look.OnDidRotate += _ => (lean, squash) = (MathF.Max(lean, look.Degrees), MathF.Min(squash, look.Transform.LocalScale.Y));

        finger.DragTo(Box.Pixel(3f, 2f), 20);
        Assert.InRange(lean, 5f, 18f);

        finger.Hold(120);
        // Forgets any squash from the drag, so that the range below measures the landing alone.
        squash = 1f;
        LetGo(finger);
        Host.Step(60);
        Assert.InRange(squash, 0.75f, 0.9f);
    }

    [Fact]
    public void A_tower_of_ten_teeters_within_bounds_however_it_is_shaken_and_ends_exactly_as_it_stood()
    {
        List<Piece> tower = [Box.Toy(0f)];
        List<Rotatable> looks = [Enliven(tower[0])];
        while (tower.Count < 10)
        {
            tower.Add(Box.Toy(default, tower[^1].Socket!));
            looks.Add(Enliven(tower[^1]));
        }

        var (lean, strain) = (0f, 0f);
        foreach (var look in looks) look.OnDidRotate += Watch;
        var (finger, dice) = (Press(tower[0]), new Random(1));
        // The fixed seed repeats the same path in each run. The integer division lengthens the
        // drags from 1 frame to 16, so violent jerks come first and slower swings later.
        for (var i = 0; i < 400; i++) finger.DragTo(Box.Pixel(dice.Next(-4, 5), dice.Next(-3, 3)), frames: 1 + i / 25);
        LetGo(finger.DragTo(Box.Pixel(0f, 0f), 5).Hold(20));
        Host.Step(400);

        Assert.InRange(lean, 5f, 25f);
        Assert.InRange(strain, 0.1f, 0.3f);
        // The springs must stop dead at rest and not merely come close, which a tolerance would
        // hide.
        Assert.All(looks, look => Assert.Equal((0f, Vector3.One), (look.Degrees, look.Transform.LocalScale)));
        AssertAt(tower[0].Transform.XY.X, Standing + 9f, tower[^1]);
        Assert.Equal(0, AllocatedBy(() => Host.Step(10)));

        void Watch(Rotatable look) =>
            (lean, strain) = (MathF.Max(lean, MathF.Abs(look.Degrees)), MathF.Max(strain, MathF.Abs(look.Transform.LocalScale.Y - 1f)));
    }

    [Fact]
    public void A_toy_makes_its_own_sounds_when_it_is_picked_up_and_when_it_lands()
    {
        AudioOnEnable.IsEnabled = true;
        var toy = Box.Toy(0f);
        var (drop, pickUp) = (MakeSound.InSet(toy.Transform), MakeSound.InSet(toy.Transform));
        var landing = toy.Object.Author<AudioOnEnable>(a => (a.m_Audio, a.Enabled) = (drop, false));
        var lifting = toy.Object.Author<AudioOnEnable>(a => (a.m_Audio, a.Enabled) = (pickUp, false));
        var clock = toy.Object.Author<SignalingSpotDriver>();
        toy.Object.Author<ComponentEnabler>(e => (e.m_SignalProvider, e.m_Component, e.m_BoolProvider) = (clock, lifting, toy.Grabbable));
        // A sound starts when its component goes from disabled to enabled, so hand and air must
        // switch the landing component off again, or the second round would land in silence.
        foreach (var socket in (Socket[])[Box.Hand, Box.Air, Box.Ground])
        {
            socket.Object.Author<SetAttachedComponentTypeEnabled>(s =>
                (s.m_Socket, s.m_SearchType, s.m_EnabledValue) = (socket, landing, socket == Box.Ground));
        }

        for (var i = 0; i < 2; i++)
        {
            var finger = Carry(toy, 0f, 0f);
            clock.UpdateDriver();
            Assert.Equal((0.8f, 0f), (pickUp.Level(), drop.Level()));
            LetGo(finger);
            clock.UpdateDriver();
            Host.Step(40);
            Assert.Equal((0f, 0.8f), (pickUp.Level(), drop.Level()));
        }
    }

    /// <summary>Gives a toy a picture that sways and squashes about its foot, and lets its top ride on that.</summary>
    private static Rotatable Enliven(Piece toy)
    {
        toy.Object.Author<RigDriver>();
        var look = Make.Place("look", new(0f, -0.5f), toy.Transform);
        var rotatable = look.Author<Rotatable>(r => r.m_Mass = 2f);
        look.Author<RotationSpring>(s => (s.m_Stiffness, s.m_Damping, s.m_RotationLimit) = (0.18f, 0.18f, 10f));
        look.Author<RotatingMotionReactor>();
        look.Author<Stretchable>(s => s.m_Mass = 2f);
        look.Author<StretchSpring>(s => (s.m_Stiffness, s.m_Damping, s.m_StretchLimit) = (0.5f, 0.25f, 0.16f));
        look.Author<StretchingMotionReactor>();
        var dock = look.Author<MoveableDock>();
        look.Author<PartDriver>(driver => driver.m_Dock = dock);
        toy.Socket?.Object.Author<MoveableAnchor>(anchor => anchor.m_Dock = dock);
        return rotatable;
    }
}
