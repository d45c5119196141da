/*
 * Checks the older animator together with the set that switches between animators and the asset
 * that binds sounds to frames. Make builds an animator with three frames and puts an Ear on the
 * same object, which writes down the play, frame and stop callbacks. The tests play, step the host
 * by sixtieths of a second and compare that record. Unlike a frame rate, the duration given here
 * is for a whole pass, so a frame lasts a third of it.
 */
using VantoEngine;

namespace Tests.OlderAnimation;

public sealed class OlderAnimatorTests : GameTest
{
    [Theory]
    [InlineData(0, "play 0 1 2 stop")]
    [InlineData(1, "play 0 1 2 0 1 2 stop")]
    [InlineData(-5, "play 0 1 2 0 1 2 0 1")]
    public void The_loop_count_says_how_many_passes_follow_the_first(int loop, string heard)
    {
        var (animator, ear) = Make(seconds: 0.5f);
        animator.Loop = loop;

        animator.Play();
        // A pass takes 30 steps, so 75 steps are two and a half passes. A loop count of 0 or 1 has
        // stopped by then, while a negative count goes on without end and is at frame 1 of the
        // third pass.
        Host.Step(75);

        Assert.Equal((heard, loop >= 0), (string.Join(' ', ear.Heard), animator.IsComplete));
        Assert.Same(animator.Animation?.Meshes?[animator.CurrentIndex]?.Mesh, animator.MeshFilter?.Mesh);
    }

    [Fact]
    public void A_delegate_that_stops_the_animator_ends_the_catching_up()
    {
        // One step is longer than a whole pass of 0.01 seconds and would cross several frames, yet
        // nothing may follow the stop at frame 1.
        var (animator, ear) = Make(seconds: 0.01f);
        (animator.Loop, ear.StopsAt) = (-1, 1);

        animator.Play();
        Host.Step();

        Assert.Equal("play 0 1 stop", string.Join(' ', ear.Heard));
    }

    [Fact]
    public void The_crop_follows_the_object_and_always_holds_the_origin()
    {
        var (animator, _) = Make();
        // The anchor puts the content at x from -100 to 100 and y from 50 to 150; taking in the
        // origin lowers the bottom to 0. The missing first mesh is passed over.
        animator.Animation?.Meshes = [null, new() { ContentSize = new(200f, 100f), AnchorPoint = new(0.5f, -0.5f) }];
        animator.Animation?.RecalculateCrop();
        Assert.Equal(Box3.FromMinMax(new(-100f, 0f, 0f), new(100f, 150f, 0f)), animator.Crop);

        animator.Transform.SetLocalPose(new(5f, 0f, 2f), Quaternion.Identity, new(1f, -2f, 1f));

        // The negative scale turns 0 to 150 into 0 to -300, so low and high must be swapped again
        // after the transformation.
        Assert.Equal(Box3.FromMinMax(new(-95f, -300f, 2f), new(105f, 0f, 2f)), animator.Crop);
    }

    [Fact]
    public void A_set_shows_its_first_active_animator_and_then_the_one_that_is_played()
    {
        var top = new SceneObject("Set");
        var (off, a, b) = (Make(under: top).Animator, Make(under: top).Animator, Make(under: new("Poses", top.Transform)).Animator);
        (off.Object.Name, a.Object.Name, b.Object.Name) = ("Off", "A", "B");
        off.Object.SetActive(false);
        a.Play();
        b.Play();

        var set = top.Add<MeshSet>();
        // Adding the set is enough to hide and stop B, although it was playing. The inactive first
        // child is skipped in favour of A.
        Assert.Equal([(false, false), (true, true), (false, false)], States());

        // The key is the path below the set with slashes, and the second argument is the frame to
        // start at.
        set.Play("Poses/B", 1);
        Assert.Equal([(false, false), (false, false), (true, true)], States());
        Assert.Equal(1, set.ActiveElement?.Animator?.CurrentFrame);

        IEnumerable<(bool, bool)> States() => new[] { off, a, b }.Select(each => (each.MeshRenderer is { Enabled: true }, each.IsPlaying));
    }

    [Fact]
    public void The_later_binding_of_a_frame_wins_and_one_without_sounds_goes()
    {
        var (early, late) = (TestSounds.Level(1), TestSounds.Level(2));
        var audio = new MeshAudioAsset
        {
            m_BindingList = [new() { Frame = 3, AudioClips = [early] }, new() { Frame = 3, AudioClips = [late] }],
        };
        Assert.Equal([late], audio.GetAudioClips(3));

        // The second attempt adds nothing, since the frame already has that clip.
        Assert.Equal([true, false], [audio.AddAudioClip(1, early), audio.AddAudioClip(1, early)]);
        Assert.Equal([1, 3], audio.GetFrames());
        // The early clip was dropped with its overridden binding and can't be removed. Taking away
        // the late one empties frame 3, so the copy has frame 1 alone.
        Assert.Equal([false, true], [audio.RemoveAudioClip(3, early), audio.RemoveAudioClip(3, late)]);

        Assert.Equal([1], audio.Copy().GetFrames());
    }

    private static (MeshAnimator Animator, Ear Ear) Make(float seconds = 1f, SceneObject? under = null)
    {
        var item = new SceneObject("Animator", under?.Transform);
        var ear = item.Add<Ear>();
        var frames = Enumerable.Range(0, 3).Select(_ => new MeshAsset { Mesh = TriangleMesh.Quad() });
        return (item.Author<MeshAnimator>(animator => animator.AnimationAsset = new() { Meshes = [.. frames], Duration = seconds }), ear);
    }

    private sealed class Ear : MeshAnimatorDelegate
    {
        public List<string> Heard { get; } = [];

        /// <summary>
        /// No frame has the index -1, so by default the Ear doesn't interfere.
        /// </summary>
        public int StopsAt { get; set; } = -1;

        public override void OnMeshAnimatorFrame(MeshAnimator animator)
        {
            Heard.Add($"{animator.CurrentIndex}");
            // Stops after recording, so the frame that triggers the stop is still heard.
            if (animator.CurrentIndex == StopsAt) animator.Stop();
        }

        public override void OnMeshAnimatorPlay(MeshAnimator animator) => Heard.Add("play");

        public override void OnMeshAnimatorStop(MeshAnimator animator) => Heard.Add("stop");
    }
}
