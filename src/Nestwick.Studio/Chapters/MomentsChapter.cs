using VantoMoments;

namespace Nestwick.Studio;

/// <summary>What the moments load by path.</summary>
internal static class MomentsChapter
{
    public static void Write(Book book)
    {
        book.AddResource(MomentImageCapturer.ResourcePath, Thing("ImageCapturer").With<MomentImageCapturer>());
        var settings = MomentsCacheConfiguration.Default.ToString(pretty: true);
        book.AddResource(MomentsCacheConfiguration.ResourcePath, new TextData { m_Text = settings });
    }
}
