/*
 * Drives the listeners of a day-and-night clock (a colour fader, a mover and a sound controller)
 * and checks what they show. A test builds its listeners, announces a time with SetTime, lets
 * frames pass with Host.Step and then reads the material, body or sound that the listener writes
 * to. The manager is made in the constructor, so it exists before the listeners.
 */
using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Time;

namespace Tests.DayAndNight;

public sealed class DayAndNightTests : GameTest
{
    private readonly TimeStateManager m_Time;

    public DayAndNightTests() => m_Time = Make.Place("time").Add<TimeStateManager>();

    [Fact]
    public void A_fade_that_is_told_again_runs_no_faster_and_turns_round_without_a_jump()
    {
        var sky = Sky();
        m_Time.SetTime(TimeState.Night);
        Host.Step(20);
        var once = sky.Color.A;

        // No frame passes between these three calls, so the alpha must be exactly what it was: a
        // call may change the goal but not the value.
        m_Time.SetTime(TimeState.Day);
        m_Time.SetTime(TimeState.Night);
        m_Time.SetTime(TimeState.Day);
        Assert.Equal(once, sky.Color.A);
        // The goal is 0 again, yet the alpha still rises for a frame because the fade keeps its
        // speed when it turns. A rise above 0.03 would mean that the repeated calls had hurried
        // it.
        Host.Step();
        Assert.InRange(sky.Color.A - once, 0.001f, 0.03f);

        Host.Step(200);
        Assert.Equal(new Rgba(0.2f, 0.4f, 0.6f, 0f), sky.Color);
    }

    [Fact]
    public void A_fade_that_turns_round_at_any_moment_never_jumps()
    {
        var sky = Sky();
        for (var frames = 1; frames < 60; frames++)
        {
            foreach (var (time, steps) in new[] { (TimeState.Night, frames), (TimeState.Day, 200) })
            {
                m_Time.SetTime(time);
                for (var frame = 0; frame < steps; frame++)
                {
                    var before = sky.Color.A;
                    Host.Step();
                    Assert.InRange(sky.Color.A - before, -0.05f, 0.05f);
                }
            }
        }
    }

    [Fact]
    public void A_listener_whose_fade_was_cut_short_still_hears_the_next_change()
    {
        var sky = Sky();
        var item = World.FindFirst<TimeStateFader>()!.Object;
        m_Time.SetTime(TimeState.Night);
        Host.Step(20);
        // Switching the object off cuts the fade short at frame 20; the Day call below must start
        // a new one instead of waiting on the old.
        item.SetActive(false);
        item.SetActive(true);

        m_Time.SetTime(TimeState.Day);
        Host.Step(200);

        Assert.Equal(0f, sky.Color.A);
    }

    [Fact]
    public void A_mover_waits_for_a_time_with_a_place_glides_there_and_stays_for_one_without()
    {
        var moon = Make.Body("moon");
        TimeStateMoveTarget At(float y) => new() { TimeState = TimeState.Night, TargetTransform = Make.Place("sky", new(1f, y)).Transform };
        // Night is given two places, and the later one, at height 5, is the one that counts.
        moon.Object.Author<TimeStateMover>(it =>
            (it.Moveable, it.Targets, it.Response, it.Damping) = (moon, [At(2f), At(5f)], 0.01f, 0.8f));

        m_Time.SetTime(TimeState.Day);
        Host.Step(3);
        Assert.Equal(Vector2.Zero, moon.Position);

        // SetTime takes the first step itself: 0.01 of the gap of 5 is 0.05. Day has no place, so
        // announcing it leaves the glide to Night's place running.
        m_Time.SetTime(TimeState.Night);
        Assert.Equal(0.05f, moon.Position.Y, 1e-5f);
        m_Time.SetTime(TimeState.Day);
        Host.Step(200);
        Assert.True(moon.Position.IsNear(new(1f, 5f)));
    }

    [Fact]
    public void A_sound_closes_a_share_of_the_gap_each_frame_and_ends_in_true_silence()
    {
        var birds = Make.Place("birds").Author<MusicOnEnable>(it => it.Volume = 1f);
        birds.Object.Author<TimeStateAudioController>(it =>
            (it.m_AudioProximityPoint, it.FadeResponse, it.VolumeTargets) = (birds, 0.5f, [new() { TimeState = TimeState.Night }]));

        // The first halving happens inside SetTime. Twenty more would leave 0.5^21, about
        // 0.0000005, so the exact 0 shows that the remainder is cut off.
        m_Time.SetTime(TimeState.Night);
        Assert.Equal(0.5f, birds.Volume);
        Host.Step(20);
        Assert.Equal(0f, birds.Volume);
    }

    [Fact]
    public void A_listener_may_switch_another_off_while_it_is_told()
    {
        var (first, second, third) = (Mover(), Mover(), Mover());
        var told = new List<TimeStateMover>();
        // Subscribed ahead of the recorders, so second is switched off while the manager is still
        // telling its listeners; it must be skipped and third still reached.
        first.OnTimeChanged += () => second.Enabled = false;
        foreach (var each in new[] { first, second, third }) each.OnTimeChanged += () => told.Add(each);

        m_Time.SetTime(TimeState.Night);

        Assert.Equal([first, third], told);

        static TimeStateMover Mover() => Make.Place("mover").Add<TimeStateMover>();
    }

    private static Material Sky()
    {
        var material = new Material(Shader.VertexColor) { Color = new(0.2f, 0.4f, 0.6f, 0f) };
        var sky = MeshRenderer.AddTo(Make.Place("sky"), null, material);
        sky.Object.Author<TimeStateFader>(it =>
            (it.Renderer, it.OpaqueTime, it.Response, it.Damping) = (sky, TimeState.Night, 0.01f, 0.8f));
        return material;
    }
}
