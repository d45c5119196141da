using System.IO;
using Nestwick.Studio;

namespace Tests.Drawings;

/// <summary>A test with a folder of drawings and a cache of its own.</summary>
public abstract class DeskTest : GameTest
{
    private readonly DirectoryInfo m_Folder = Directory.CreateTempSubdirectory("drawings");

    protected string ArtFolder => m_Folder.CreateSubdirectory("art").FullName;

    protected string CacheFolder => Path.Combine(m_Folder.FullName, "cache");

    public override void Dispose()
    {
        m_Folder.Delete(recursive: true);
        base.Dispose();
    }

    protected DrawingDesk NewDesk() => new(ArtFolder, CacheFolder);

    /// <summary>Writes a drawing whose body begins in line 2, and returns its file.</summary>
    protected string Write(string name, string body)
    {
        var file = Path.Combine(ArtFolder, name + ".svg");
        File.WriteAllText(file, $"<svg xmlns:xlink='http://www.w3.org/1999/xlink'>\n{body}\n</svg>");
        return file;
    }

    protected Drawing Draw(string name, string body)
    {
        Write(name, body);
        return NewDesk().Get(name);
    }

    /// <summary>Takes a picture of a part of the scene, at some pixels for each unit of a drawing.</summary>
    protected Texture PictureOf(Rect area, float zoom, Rgba background)
    {
        var pixels = area.Size * DrawingDesk.UnitsPerSceneUnit * zoom;
        Host.Resize(Maths.RoundToInt(pixels.X), Maths.RoundToInt(pixels.Y));
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.HalfHeight, camera.Background, camera.Transform.Position) = (area.Height / 2f, background, area.Center.WithZ(-10f));
        var picture = Host.TakePicture();
        camera.Object.DestroyNow();
        return picture;
    }
}
