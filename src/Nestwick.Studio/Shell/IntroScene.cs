using Standalone.Project;
using static Nestwick.Studio.ShellParts;

namespace Nestwick.Studio;

/// <summary>A seed knocks twice, grows into the maker's little house, and hops. It is dark, because the window starts out black.</summary>
internal static class IntroScene
{
    private const int FramesPerSecond = 15;

    /// <summary>The seed lies still before the sound begins.</summary>
    private const int LeadIn = 4;

    /// <summary>The drawings, timed to the sound: knocks on the first and the third, notes as it grows, the chord as it lands.</summary>
    private static readonly int[] s_Drawings =
        [.. Enumerable.Repeat(1, LeadIn), 1, 2, 3, 4, 4, 5, 6, 7, 7, 8, 8, 9, 10, 10, 11, 11, .. Enumerable.Repeat(12, 16)];

    public static Sketch Make(SceneObject fade) => Thing("Intro")
        .With<OrblyStandaloneIntroSceneController>(intro =>
        {
            (intro.BrandAudio, intro.m_BrandAudioFrame) = (SoundDesk.Clip("IntroBrand"), LeadIn);
            (intro.CustomTransition, intro.ShouldPreloadNextScene) = (fade, true);
        })
        .Holding(
            SceneCamera(Ink, out _),
            Thing("Logo").At(0f, 2.7f).Playing(
                new("LogoIntro", FramesPerSecond, s_Drawings.Select(number => Ui($"LogoIntro-{number:00}"))), startsItself: false));
}
