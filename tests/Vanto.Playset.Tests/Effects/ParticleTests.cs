/*
 * Checks effects that play by copying a template particle system, and the components that start
 * them: ParticleGiver when a toy is attached and ParticlesOnGrab when one is held. Play makes a
 * copy, reachable as CurrentSystem; the copy stops emitting, lets its particles fade and then
 * removes itself. The tests find copies by searching the tree under Box.Root, and step the host to
 * bring them through these stages.
 */
using VantoCore.Depth;
using VantoPlayset.Effects;
using VantoPlayset.Sockets;

namespace Tests.Effects;

public sealed class ParticleTests : ToyBoxTest
{
    /// <summary>
    /// Searches anew at each read. The template is not among the results, or the checks for an
    /// empty list could not hold.
    /// </summary>
    private List<ParticleEmitter> Copies => Box.Root.GetAllInChildren<ParticleEmitter>();

    [Fact]
    public void Each_play_ends_the_last_and_every_copy_leaves_nothing_behind()
    {
        var effect = Effect();
        effect.Play();
        Host.Step(10);
        var first = effect.CurrentSystem!;

        effect.Play();
        Host.Step(10);

        // The second Play stops the first copy from emitting but leaves its living particles, and
        // the two copies lie at different depths.
        Assert.Equal((false, true), (first.IsEmitting, effect.CurrentSystem!.IsEmitting));
        Assert.True(first.Count > 0 && first.Transform.Position.Z > effect.CurrentSystem.Transform.Position.Z);
        Host.Step(90);
        Assert.Empty(Copies);
        // The layer must shrink back to its plain thickness once the copies that needed room are
        // gone.
        Assert.Equal(Layer.Spacing, effect.Get<Layer>()!.Thickness);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Particles_pan_with_the_scene_once_whether_they_are_moved_by_hand_or_not(bool byHand)
    {
        var effect = Effect();
        // A second emitter under the template, so that a copy consists of a parent and a child.
        Make.Emitter(new SceneObject("sparks", effect.ParticleSystem!.Transform));
        effect.m_FixSubEmitterParallax = byHand;
        effect.Play();
        Host.Step(5);

        Box.Projector.ParallaxPosition = new(3f, 0f);

        // A pan of 3 must shift both emitters by -3. A result of -6 would mean that the child was
        // moved by its parent and by hand as well.
        Assert.Equal([-3f, -3f], Copies.Select(copy => MathF.Round(copy.Bounds.Center.X, 3)));
    }

    [Theory]
    [InlineData("template", "Trying to instantiate a null Parallax Particle system on effect.")]
    [InlineData("its layer", "Particle object must have a layer!")]
    [InlineData("own layer", "Particles' parent must have a layer!")]
    public void An_effect_that_lacks_something_warns_and_makes_no_copy(string lacking, string warning)
    {
        // Each case takes away one thing that Play needs. Play follows in the same frame, so the
        // layer has to be gone at once.
        var effect = Effect();
        if (lacking == "template") effect.ParticleSystem = null;
        else (lacking == "own layer" ? effect.Object : effect.ParticleSystem!.Object).Get<Layer>()!.DestroyNow();

        effect.Play();

        Assert.Equal([warning], TakeWarnings());
        Assert.Equal(0, effect.Transform.ChildCount);
    }

    [Fact]
    public void A_given_effect_follows_its_piece_for_the_rest_of_its_time_and_leaves_its_particles_behind()
    {
        var (toy, shelf) = (Box.Toy(0f), Box.Shelf(4f, 0f));
        var paint = Giver(Effect());
        paint.Attach(toy);
        Host.Step(20);

        // Moving the toy on splits the effect: one copy stays at -4, no longer emitting, and
        // another emits on the toy at 4.
        shelf.Attach(toy);
        Host.Step(5);

        var (left, carried) = (paint.GetInChildren<ParticleEmitter>()!, toy.GetInChildren<ParticleEmitter>()!);
        Assert.Equal((false, true), (left.IsEmitting, carried.IsEmitting));
        Assert.Equal((-4f, 4f), (MathF.Round(left.Bounds.Center.X), MathF.Round(carried.Bounds.Center.X)));
        // 20 + 5 frames have passed, and about 35 more make 60: the carried copy finishes the time
        // already begun instead of starting afresh.
        Assert.InRange(Host.StepUntil(() => !carried.IsEmitting), 34, 36);

        // The effect's time is over, so this move takes nothing along.
        Box.Air.Attach(toy);
        Assert.Null(toy.GetInChildren<ParticleEmitter>());
    }

    [Fact]
    public void A_piece_that_goes_to_and_fro_between_two_givers_gets_one_effect_of_each()
    {
        var toy = Box.Toy(0f);
        var (paint, water) = (Giver(Effect()), Giver(Effect()));

        // Four arrivals but only two givers: a giver that is visited again must not add a second
        // effect to the toy.
        foreach (var socket in new[] { paint, water, paint, water }) socket.Attach(toy);

        Assert.Equal(2, toy.Object.GetAllInChildren<ParallaxParticles>().Count);
        Assert.NotNull(toy.Get<Layer>()!.ChildList[0].Get<ParallaxParticles>());
    }

    [Fact]
    public void An_effect_that_was_put_away_while_it_faded_removes_itself_when_it_wakes()
    {
        var effect = Effect();
        effect.Play();
        // Late enough for emission to have ended, while the copy still waits for its particles to
        // fade.
        Host.Step(70);

        effect.Object.SetActive(false);
        Host.Step();
        effect.Object.SetActive(true);
        Host.Step(2);

        Assert.Empty(Copies);
    }

    [Fact]
    public void An_effect_on_grab_runs_until_the_last_hold_ends()
    {
        var (effect, wand, seat) = (Effect(), Box.Toy(-3f), Box.Holder(3f, 0f).Get<Socket>()!);
        // Looping keeps the effect from running out by itself, so only the releases can end it.
        effect.ParticleSystem!.Loops = true;
        effect.Object.Author<ParticlesOnGrab>(it =>
        {
            (it.TriggerOnGrab, it.TriggerOnRelease) = (ParticlesOnGrab.TriggerType.Play, ParticlesOnGrab.TriggerType.Stop);
            (it.Grabbable, it.GrabbableSockets) = (wand.Grabbable, [seat]);
            it.m_ParallaxParticles = effect;
        });
        // The rider enters the seat after the component was set up, so grabbables that arrive
        // later have to be noticed too. The wand is watched directly.
        var rider = Box.Toy(default, seat);
        var (first, second) = (Press(wand), Press(rider));

        LetGo(first);
        Assert.True(effect.CurrentSystem!.IsEmitting);
        LetGo(second);
        Assert.False(effect.CurrentSystem.IsEmitting);
    }

    private ParallaxParticles Effect() => Make.Effect(Box.Fixtures);

    /// <summary>
    /// Every giver stands at x = -4, which the test of the carried effect relies on to tell the two
    /// copies apart.
    /// </summary>
    private Socket Giver(ParallaxParticles effect) => Box.Shelf(-4f, 0f).Object
        .Author<ParticleGiver>(it => (it.OnAttach, it.ParallaxParticles) = (ParticleGiver.TriggerType.Give, effect)).Socket!;
}
