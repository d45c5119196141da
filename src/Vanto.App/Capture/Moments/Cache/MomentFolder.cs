/*
 * Manages one moment's directory on disk while the moment waits for upload. When a moment is
 * saved, the cache first uses AllIn, IsComplete, Measure and Delete to clear the account's
 * folders, then has TakeImages and TakeVideos write the media and update the moment. The cache
 * writes the document at JsonPath after that, since it lists the files that were stored.
 */
using System.IO;

namespace VantoMoments;

/// <summary>The folder of one moment in the cache. Its document is written last, so a folder without one is a leftover.</summary>
internal sealed class MomentFolder(string path)
{
    public string JsonPath => PathOf("moment.json");

    public bool IsComplete => File.Exists(JsonPath);

    public static MomentFolder[] AllIn(string? accountFolder) =>
        Directory.Exists(accountFolder) ? Array.ConvertAll(Directory.GetDirectories(accountFolder), path => new MomentFolder(path)) : [];

    /// <summary>
    /// Path.Join keeps a rooted name below the folder, where Path.Combine would drop the folder.
    /// </summary>
    public string PathOf(string? name) => Path.Join(path, name);

    /// <summary>The file of a name that somebody else gave, if it lies in this very folder.</summary>
    public FileInfo? Find(string? name) => SafeFile.IsPlainName(name) && File.Exists(PathOf(name)) ? new(PathOf(name)) : null;

    public MomentsCache.CleanupInfo Measure()
    {
        var files = new DirectoryInfo(path).GetFiles();
        // Max throws on an empty sequence of dates, so a folder without files counts as
        // DateTime.MinValue, the oldest.
        return new(path, files.Select(file => file.LastWriteTimeUtc).DefaultIfEmpty().Max(), files.Sum(file => file.Length));
    }

    /// <summary>A save may have cleaned the folder away while it was being uploaded, which is no failure.</summary>
    public void Delete()
    {
        if (Directory.Exists(path)) Directory.Delete(path, recursive: true);
    }

    public void TakeImages(ref Moment moment)
    {
        foreach (var image in moment.Images)
        {
            // A picture that could not be written gets no entry in the document, and the others
            // still go on.
            if (WriteToUploadCache(image) is { } name) moment.MarkImageAsSaved(image, PathOf(name));
        }
    }

    public void TakeVideos(ref Moment moment)
    {
        foreach (var video in moment.VideoAssets)
        {
            if (!File.Exists(video.m_SourceVideoPath) || CopyVideoToUploadCache(video.m_SourceVideoPath) is not { } name) continue;
            // A failed poster does not cost the video, which is then entered without one.
            moment.MarkVideoAsCopied(video, name, WriteToUploadCache(video.m_PosterFrame) is { } poster ? PathOf(poster) : null);
        }
    }

    public override string ToString() => path;

    private string? WriteToUploadCache(Texture? momentImage)
    {
        if (!momentImage.IsAlive()) return null;
        var name = $"image-{Guid.NewGuid()}.png";
        try
        {
            var png = momentImage.ToPng();
            // The size is known only once the picture is encoded.
            if (!MomentsCache.HasRoomFor(png.Length)) return null;
            SafeFile.WriteBytes(PathOf(name), png);
            return name;
        }
        catch (Exception failure)
        {
            DebugContext.LogFailure($"Exception while writing image to upload cache: {name}", failure);
            return null;
        }
    }

    private string? CopyVideoToUploadCache(string sourceVideoPath)
    {
        var name = $"video-{Guid.NewGuid()}{Path.GetExtension(sourceVideoPath)}";
        try
        {
            if (!MomentsCache.HasRoomFor(new FileInfo(sourceVideoPath).Length)) return null;
            // File.Copy does not create a missing folder, and no picture need have been written
            // before.
            Directory.CreateDirectory(path);
            File.Copy(sourceVideoPath, PathOf(name));
            return name;
        }
        catch (Exception failure)
        {
            DebugContext.LogFailure($"Exception while copying video to upload cache: {sourceVideoPath} => {name}", failure);
            return null;
        }
    }
}
