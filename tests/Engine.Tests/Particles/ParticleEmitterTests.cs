/*
 * Runs particle emitters frame by frame and checks births, stopping, pausing, simulation spaces,
 * gravity and allocations. Emitter builds one from a recipe without starting it, and Playing also
 * starts it and steps one frame, so that a burst at time 0 is already there. Time passes through
 * Host.Step alone, at 60 frames a second, and the expected counts follow from that. Most checks
 * read the emitter's state; the one for spaces looks at drawn pixels.
 */
namespace Engine.Tests;

public sealed class ParticleEmitterTests : PictureTest
{
    [Theory]
    [InlineData(10f, 0, false, 100, 10)]
    [InlineData(0f, 7, false, 100, 7)]
    [InlineData(0f, 7, true, 100, 21)]
    [InlineData(600f, 7, true, 30, 30)]
    public void Births_follow_rate_bursts_rounds_and_the_limit(float rate, int burst, bool loops, int limit, int expected)
    {
        // The 150 frames are 2.5 s, well under the lifetime of 10 s, so Count equals the births. A
        // rate of 10 gives 10 whole particles in 1.05 s. With looping, rounds begin at 0, 1.05 and
        // 2.1 s, which makes 3 * 7 = 21, and a rate of 600 is held at the limit of 30.
        var emitter = Emitter(new() { Rate = rate, Bursts = [new(0f, burst)], Lifetime = 10f });
        (emitter.Duration, emitter.Loops, emitter.MaxCount) = (1.05f, loops, limit);

        emitter.Play();
        Host.Step(150);

        Assert.Equal((expected, loops), (emitter.Count, emitter.IsEmitting));
    }

    [Fact]
    public void A_stopped_emitter_reports_once_when_its_own_particles_are_gone_and_has_life_until_its_childrens_are()
    {
        var emitter = Emitter(new() { Rate = 60f, Lifetime = 0.5f });
        // The child's particles live 60 frames and the parent's 30, so there is a stretch in which
        // the parent's are gone and the child's are not.
        var child = Emitter(new() { Rate = 60f, Lifetime = 1f }, emitter.Transform);
        var listener = emitter.Object.Add<StopCounter>();
        emitter.ReportsStop = true;
        emitter.Play();
        Host.Step(10);

        // Stopping ends the births of the child as well, but lets living particles age on: after
        // 10 more frames none of the parent's has reached its 30.
        emitter.Stop();
        Host.Step(10);
        Assert.Equal((false, false, 0), (emitter.IsEmitting, child.IsEmitting, listener.Stops));
        Assert.InRange(emitter.Count, 9, 10);

        // Now 35 frames have passed since the stop: the parent's particles are gone and the stop
        // is reported, while HasLife still counts the child's.
        Host.Step(25);
        Assert.Equal((0, 1, true), (emitter.Count, listener.Stops, emitter.HasLife));

        // At 65 frames the child's are gone too, and that must not raise a second report.
        Host.Step(30);
        Assert.Equal((1, false), (listener.Stops, emitter.HasLife));
    }

    [Fact]
    public void A_pause_freezes_everything_and_playing_goes_on_without_a_second_burst()
    {
        var emitter = Playing(new() { Bursts = [new(0f, 3)], Lifetime = 5f });
        var (elapsed, position) = (emitter.Elapsed, emitter.Particles[0].Position);

        emitter.Pause();
        Host.Step(100);
        Assert.Equal((elapsed, position, false), (emitter.Elapsed, emitter.Particles[0].Position, emitter.IsPlaying));

        // Playing resumes at the kept time, past the burst at 0; a restart would bring the count
        // to 6.
        emitter.Play();
        Host.Step(5);
        Assert.Equal(3, emitter.Count);
        Assert.NotEqual(position, emitter.Particles[0].Position);
    }

    [Fact]
    public void An_effect_that_was_switched_off_in_flight_comes_back_empty_and_still_reports_its_stop()
    {
        var emitter = Playing(new() { Bursts = [new(0f, 3)], Lifetime = 5f });
        var listener = emitter.Object.Add<StopCounter>();
        emitter.ReportsStop = true;

        // Switching off drops the particles at 5 s of life still to come, so the stop can no
        // longer come from the last one dying; the next step has to report it.
        emitter.Object.SetActive(false);
        emitter.Object.SetActive(true);
        Host.Step();

        Assert.Equal((0, 1), (emitter.Count, listener.Stops));
    }

    [Theory]
    [InlineData(ParticleSpace.Local, 15, 0)]
    [InlineData(ParticleSpace.Scene, 5, 0)]
    [InlineData(ParticleSpace.Custom, 5, 10)]
    public void A_clones_particles_are_born_at_the_emitter_and_then_move_with_their_space(ParticleSpace space, int x, int y)
    {
        var frame = new SceneObject("Frame").Transform;
        frame.XY = new(-7f, 3f);
        // The template sits under a sleeping object, so PlaysOnEnable does not start it, but its
        // clone starts by itself.
        var template = Emitter(new() { Bursts = [new(0f, 1)], Speed = 0f, Size = 4f, Colors = [Red] }, SceneObject.Asleep("").Transform);
        (template.Space, template.CustomFrame, template.PlaysOnEnable) = (space, frame, true);
        var emitter = template.Clone();
        // The move comes before the first step, so the particle is born at (5, 0), wherever the
        // custom frame is.
        emitter.Transform.XY = new(5f, 0f);
        Host.Step();

        // After the birth the emitter moves 10 to the right and the frame 10 up. A local particle
        // follows to (15, 0), a scene one stays at (5, 0), and a custom one goes to (5, 10).
        emitter.Transform.XY += new Vector2(10f, 0f);
        frame.XY += new Vector2(0f, 10f);

        // The particle is 4 wide, so a point 4 to the left of its centre must show the background.
        Assert.Equal((Red, White), (PixelAt(x, y), PixelAt(x - 4, y)));
    }

    [Fact]
    public void Gravity_pulls_down_in_the_scene_however_the_emitter_is_turned()
    {
        // With no speed, the turned emitter cannot throw the particle sideways, and gravity alone
        // moves it: half of 10 times 1 s squared is 5 down.
        var emitter = Playing(new() { Bursts = [new(0f, 1)], Speed = 0f, Lifetime = 2f, Gravity = new(0f, -10f) });
        emitter.Transform.LocalAngle = 90f;

        Host.Step(60);

        Assert.InRange(Vector2.Distance(new(0f, -5f), emitter.Bounds.Center.XY()), 0f, 0.1f);
    }

    [Fact]
    public void A_running_fountain_allocates_nothing()
    {
        var emitter = Playing(new() { Rate = 90f, SizeOverLife = KeyCurve.Line(0f, 1f, 1f, 0f), ColorOverLife = new() });
        (emitter.Loops, Host.DrawsEveryFrame) = (true, true);
        // The first 70 frames let buffers grow and code warm up before the measurement. Drawing in
        // each frame brings the renderer's allocations into the count.
        Host.Step(70);

        Assert.Equal(0, AllocatedBy(() => Host.Step(70)));
    }

    private static ParticleEmitter Emitter(ParticleRecipe recipe, Transform? parent = null) =>
        new SceneObject("Emitter", parent).Author<ParticleEmitter>(emitter => emitter.Recipe = recipe);

    private ParticleEmitter Playing(ParticleRecipe recipe)
    {
        var emitter = Emitter(recipe);
        emitter.Play();
        Host.Step();
        return emitter;
    }

    private sealed class StopCounter : Component, IParticleStopListener
    {
        public int Stops { get; private set; }

        public void OnParticlesStopped() => Stops++;
    }
}
