/*
 * Builds a scene whose view controller lists the given templates, followed by the views found in a
 * sampler. The sampler is a form with e-mail, password and notes fields, and with a film strip
 * whose frames Stripes draws in code.
 */
using VantoStore;
using VantoStore.Dev;
using static Nestwick.Studio.Controls;
using static Nestwick.Studio.ShellParts;

namespace Nestwick.Studio;

/// <summary>The developers' scene that shows every view, and last of all a sampler of what no view of this game has.</summary>
internal static class ViewsScene
{
    /// <summary>
    /// The stripes repeat every 12 pixels, as many as there are frames, so the last frame leads
    /// smoothly into the first. In frame 0 the first pixel gives 12 % 12 = 0 and is Honey; in frame
    /// 1 it gives 11 and is Deep, while the 0 has moved one pixel to the right.
    /// </summary>
    private const int FilmWidth = 204, FilmHeight = 12, FilmFrames = 12;

    public static Sketch Make(IEnumerable<View> templates) => Thing("Views")
        .With<StoreLocalizationSceneController>()
        .With<StoreLocalizationViewController>(tool => tool.m_Views = [.. templates, .. Sampler().Build().GetAllInChildren<View>()])
        .Holding(SceneCamera(Evening, out var camera), CanvasFor(camera).Holding(OverlayChapter.Sky(Thing("Sky"))));

    private static Sketch Sampler()
    {
        var form = Frames.Form<AnimatedView>("Bug");
        form.Root.Object.Name = "Sampler";
        // The order matters: the video component reads the image and the still made before it, and
        // the resizer reads the video. The strip's 1280 by 75 is close to the film's 204 by 12,
        // about 17 to 1.
        form.Root.Holding(
            Thing("Film").With<CanvasRect>(area => area.Pin(CanvasAlignment.LowerCenter, new(1280f, 75f))).With(out CanvasImage image)
                .Holding(Thing("Still").Stretched().With(out CanvasImage still, still => still.Color = Deep))
                .With<VideoPlayer>(player => player.Clip = VideoClip.Of(Enumerable.Range(0, FilmFrames).Select(Stripes), 1f / 24f))
                .With(out VideoComponent video, video =>
                {
                    (video.m_VideoImage, video.m_PreviewImage) = (image, still);
                    (video.m_VideoWidth, video.m_VideoHeight) = (FilmWidth, FilmHeight);
                })
                .With<VideoResizerComponent>(resizer => (resizer.m_VideoComponent, resizer.m_VideoRectTransform) = (video, image.Area)));
        return form
            .Holding(Fields.Email(out _).Placed(270f), Fields.Password(out _).Placed(356f), Fields.Notes(out _, height: 150f).Placed(486f))
            .Wired(_ => form.Title.Text = "Sampler");
    }

    /// <summary>Slanting stripes that travel to the right.</summary>
    private static Texture Stripes(int frame) => new(FilmWidth, FilmHeight,
    [
        .. Enumerable.Range(0, FilmWidth * FilmHeight)
            .Select(Rgba32 (i) => (i % FilmWidth + i / FilmWidth + FilmFrames - frame) % FilmFrames < FilmFrames / 2 ? Honey : Deep),
    ]);
}
