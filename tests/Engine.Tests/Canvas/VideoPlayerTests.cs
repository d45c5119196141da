/*
 * Plays a tiny clip of three frames and reads back which one is visible. Each frame has its own
 * bottom colour under a white top, so `Shown` can name the frame and notice a flipped picture. The
 * constructor gives each test a fresh player with a target texture and counts the `Prepared`
 * events.
 */
namespace Engine.Tests;

public sealed class VideoPlayerTests : GameTest
{
    private static readonly Rgba32 s_Top = Rgba.White;
    private static readonly Rgba32[] s_Bottoms = [new Rgba(1f, 0f, 0f), new Rgba(0f, 1f, 0f), new Rgba(0f, 0f, 1f)];
    /// <summary>
    /// Uses the two fields above, and static fields are set in the order they are written, so it
    /// must stay below them.
    /// </summary>
    private static readonly VideoClip s_Clip = VideoClip.Of(s_Bottoms.Select(bottom => new Texture(1, 2, [bottom, s_Top])), 0.1f);

    private readonly VideoPlayer m_Player;
    private int m_Prepared;

    public VideoPlayerTests()
    {
        m_Player = new SceneObject("Player").Add<VideoPlayer>();
        (m_Player.Clip, m_Player.TargetTexture) = (new(s_Clip.File), new(1, 2));
        m_Player.Prepared += _ => m_Prepared++;
    }

    private int Shown
    {
        get
        {
            using var scope = Painter.Into(m_Player.TargetTexture);
            var picture = Painter.ReadPixels();
            Assert.Equal(s_Top, picture[0, 1]);
            // Gives -1 for a colour that belongs to no frame, such as a target not yet drawn.
            return Array.IndexOf(s_Bottoms, picture[0, 0]);
        }
    }

    [Fact]
    public void It_holds_its_start_frame_upright_and_then_plays_round_at_the_pace_of_the_clip()
    {
        m_Player.Frame = 1;
        m_Player.Prepare();
        // Prepared but not started, the player must stay on frame 1 however long it waits.
        Host.Step(30);
        Assert.Equal((1, 1), (m_Prepared, Shown));

        m_Player.Play();
        // A frame of 0.1 seconds lasts 6 steps at 60 a second. 9 steps are 1.5 frames, from 1 to
        // 2; after 69 steps, 11 frames have passed, and (1 + 11) % 3 = 0.
        Host.Step(9);
        Assert.Equal(2, Shown);
        Host.Step(60);
        Assert.Equal(0, Shown);

        m_Player.Pause();
        // A frame past the end is held to the last one, 2; wrapping round would give 99 % 3 = 0.
        m_Player.Frame = 99;
        Host.Step(30);
        Assert.Equal((1, 2), (m_Prepared, Shown));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    [InlineData(60)]
    public void A_clip_that_is_cut_short_logs_once_and_is_never_prepared(int length)
    {
        m_Player.Clip = new(s_Clip.File[..length]);

        m_Player.Play();
        // Many steps, so that a player trying the broken file again at each of them would log more
        // than one error.
        Host.Step(30);

        Assert.Single(TakeErrors());
        Assert.Equal((0, false), (m_Prepared, m_Player.IsPlaying));
    }
}
