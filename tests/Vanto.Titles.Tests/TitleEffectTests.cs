/*
 * Tests the effects of title screens: moved and scaled logos, an intro followed by a loop, sounds
 * tied to mesh animations, blended backgrounds and pulsing stars. Most tests put components on a
 * fresh object, step the host and read what reached the transform, the sound sources or the
 * renderer's property block. The first test and the spring test call their component directly,
 * without the host.
 */
using Branding.Cosmoblok;
using VantoApp;
using VantoAudio;
using VantoMesh;
using ChuffinTitle = Chuffin.TitleScreen.TitleScreenAnimationController;

namespace Tests.Titles;

public sealed class TitleEffectTests : TitleTest
{
    /// <summary>
    /// The query runs anew at each use, so it tells what sounds at that moment.
    /// </summary>
    private static IEnumerable<SoundSource> Sounding => World.FindAll<SoundSource>().Where(source => source.IsPlaying);

    [Fact]
    public void Effects_add_their_offsets_and_multiply_their_scales_only_when_the_base_changes()
    {
        var controller = new SceneObject("Logo").Add<TransformController>();
        var first = controller.Object.Add<Effect>();
        first.LocalScaleFactor = new(2f, 2f, 1f);
        controller.Object.Add<Effect>().LocalScaleFactor = new(0.5f, 1f, 1f);

        controller.LocalPosition = Vector3.UnitY;
        first.LocalScaleFactor = default;
        // The position is the same as before, so nothing is computed and the zero scale set above
        // must not show.
        controller.LocalPosition = Vector3.UnitY;

        // Two offsets of (1, 0, 0) are added to the base (0, 1, 0). The scales multiply by axis: 2
        // * 0.5 = 1 and 2 * 1 = 2.
        Assert.Equal((new(2f, 1f, 0f), new(1f, 2f, 1f)), (controller.Transform.LocalPosition, controller.Transform.LocalScale));
    }

    [Theory]
    [InlineData("Carnova")]
    [InlineData("Chuffin")]
    public void A_title_plays_its_intro_once_and_then_its_loop(string title)
    {
        // Kept asleep until its clips are assigned, so that the controller does not wake without
        // them.
        var root = SceneObject.Asleep("Title");
        var (intro, loop) = (Animator(new("Intro", root.Transform)), Animator(new("Loop", root.Transform), loops: true));
        var mux = root.Author<MeshAnimatorMultiplexer>();
        if (title == "Carnova") root.Author<CarnovaTitleController>(it => (it.m_IntroClip, it.m_LoopedClip) = (intro, loop));
        else root.Author<ChuffinTitle>(it => (it.m_Animator_Intro, it.m_Animator_Idle) = (intro, loop)).m_Multiplexer = mux;
        World.Add("", root);

        Host.Step(3);
        Assert.Equal((true, false), (intro.IsPlaying, loop.IsPlaying));
        Host.Step(60);
        Assert.Equal((false, true), (intro.Object.ActiveSelf, loop.IsPlaying));

        // The loop is stopped from outside and must stay so; the controller starts it once, not
        // whenever it finds it idle.
        loop.Stop();
        Host.Step(3);
        Assert.False(loop.IsPlaying);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Each_sound_track_has_its_turn_and_its_loops_end_with_the_animation_only_if_asked(bool stops)
    {
        var animator = Animator(new("Animator"));
        var sounds = animator.Object.Add<Urbix.MeshAudioAnimator>();
        sounds.AudioAnimations = [Track(1f), Track(2f), Track(3f)];
        sounds.m_StopAudioWithAnimation = stops;
        HashSet<float> heard = [];

        // Three plays for three tracks: the set of pitches is complete only if no track is
        // repeated.
        for (var round = 0; round < 3; round++)
        {
            animator.Play(0);
            Host.Step(6);
            heard.UnionWith(Sounding.Select(source => source.Pitch));
            Host.StepUntil(() => !animator.IsPlaying);
            // Jumps to the very frame that carries the sound. As the animation is not playing,
            // this must start none, or the count at the end would be off.
            animator.Jump(2);
        }

        Assert.Equal([1f, 2f, 3f], heard.Order());
        // The clips loop, so without the stop the sound of each round goes on: three by the end.
        Assert.Equal(stops ? 0 : 3, Sounding.Count());
    }

    [Fact]
    public void A_single_track_sounds_when_its_frame_is_reached()
    {
        var animator = Animator(new("Animator"));
        animator.Object.Add<Branding.Yapwick.MeshAnimatorAudioPlayer>().AudioAnimation = Track(2f);

        animator.Play(0);
        Host.StepUntil(() => Sounding.Any());

        Assert.Equal((2, 0.5f), (animator.CurrentIndex, Assert.Single(Sounding).Volume));
    }

    /// <summary>
    /// Pairs are spread evenly over the progress. With three, 0.75 * 2 = 1.5 lies halfway between
    /// the second (0.4) and the third (0.6), giving 0.5. Progress beyond 1 stays at the last pair,
    /// and without pairs the colour is black.
    /// </summary>
    [Theory]
    [InlineData(0, 0.5f, 0f)]
    [InlineData(1, 0.5f, 0.2f)]
    [InlineData(3, 0.5f, 0.4f)]
    [InlineData(3, 0.75f, 0.5f)]
    [InlineData(3, 1.7f, 0.6f)]
    public void A_background_blends_between_its_pairs(int pairs, float progress, float top)
    {
        var renderer = MeshRenderer.AddTo(new("Sky"), null);
        var sky = renderer.Object.Add<Gradient>();
        sky.m_Pairs = [.. Enumerable.Range(1, pairs).Select(i => new Gradient.Pair(Rgba.Black with { R = 0.2f * i }, Rgba.White))];
        sky.Progress = progress;

        Host.Step();

        Assert.Equal(top, BlockOf(renderer).GetColor(ShaderProperty.Id("_TopColor")).R, tolerance: 1e-4f);
    }

    [Fact]
    public void A_star_pulses_and_fades_to_and_fro_without_a_jump()
    {
        var renderer = MeshRenderer.AddTo(new("Star"), null);
        var star = renderer.Object.Add<Scalable>();
        renderer.Object.Add<Fadable>();
        var (scaler, fader) = (renderer.Object.Add<Scaler>(), renderer.Object.Add<Fader>());
        (scaler.m_Range, scaler.m_MaxScale) = (new(1f, 1.5f), 2f);
        fader.m_Range = new(0f, 1f);
        // Both get the same curve and speed, so they stay in step and one can be checked against
        // the other.
        foreach (var cycler in new CurveCycler[] { scaler, fader }) (cycler.m_Curve, cycler.m_Speed) = (KeyCurve.Line(0f, 0f, 1f, 1f), 1f);

        List<float> sizes = [];
        for (var frame = 0; frame < 300; frame++)
        {
            Host.Step();
            sizes.Add(star.Current.X);
            // Size runs from 1 to 3 while alpha runs from 0 to 1, so a size of 2 goes with an
            // alpha of 0.5.
            Assert.Equal((star.Current.X - 1f) / 2f, BlockOf(renderer).GetColor(ShaderProperty.Color).A, tolerance: 1e-4f);
        }

        Assert.Equal((1f, 3f), (MathF.Round(sizes.Min(), 2), MathF.Round(sizes.Max(), 2)));
        // A cycle that started over instead of turning back would drop by 2 within one step.
        Assert.All(sizes.Zip(sizes.Skip(1)), pair => Assert.InRange(MathF.Abs(pair.First - pair.Second), 0f, 0.034f));
    }

    [Fact]
    public void A_scale_spring_overshoots_and_tells_when_it_has_arrived()
    {
        var star = new SceneObject("Star").Add<Scalable>();
        var (largest, arrivals) = (0f, 0);
        star.Target = new(2f);
        star.OnTargetScaleReached = (_, _) => arrivals++;

        // The limit of 500 keeps a spring that never settles from hanging the test; arrivals would
        // then be 0.
        for (var step = 0; step < 500 && arrivals == 0; step++)
        {
            star.UpdateScalable(0.3f, 0.3f);
            largest = MathF.Max(largest, star.Current.X);
        }

        // The size is compared exactly, so on arrival it must be set to the target and not merely
        // be near it.
        Assert.Equal((1, new Vector2(2f), true), (arrivals, star.Current, largest > 2.1f));
    }

    /// <summary>
    /// The pitch serves as a mark by which a test can tell which track is sounding.
    /// </summary>
    private static AudioAnimation Track(float pitch) => new()
    {
        FrameCount = 6,
        Elements = [new() { AudioClip = TestSounds.Tone(100), FrameIndex = 2, IsLoop = true, Pitch = pitch, Volume = 0.5f }],
    };

    private sealed class Effect : Component, ITransformEffect
    {
        public Vector3 LocalPositionOffset => Vector3.UnitX;

        /// <summary>
        /// Setting this notifies nobody, so the controller sees a new factor only when its base
        /// next changes.
        /// </summary>
        public Vector3 LocalScaleFactor { get; set; }
    }
}
