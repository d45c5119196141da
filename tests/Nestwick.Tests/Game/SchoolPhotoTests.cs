using System.IO;
using Tests.School;
using VantoPhoto;
using VantoPhoto.Presets;

namespace Tests.Game;

public sealed class SchoolPhotoTests : SchoolTest
{
    [Fact]
    public void A_photo_of_the_school_lands_in_the_pictures_folder_as_it_was_seen_with_the_logo_in_its_corner()
    {
        var camera = new SceneObject("Photographer").Author<PhotoCamera>();
        camera.Camera.CopyFrom(Camera);
        camera.Transform.XY += new Vector2(Camera.ViewSize.Y * 200f / Display.Height, 0f);
        var preset = new CameraRollPhotoPreset { PhotoWidth = Display.Height, PhotoHeight = Display.Height };
        var screen = Host.TakePicture();

        camera.TakePhoto(preset.PhotoWidth, preset.PhotoHeight, preset.OnPostRender, CameraRoll.Save);
        Host.Step(2);

        var photo = PictureFiles.Decode(File.ReadAllBytes(Assert.Single(Directory.GetFiles(AppFolders.Pictures))))!;
        var left = (Display.Width - photo.Width) / 2 + 200;
        var logo = Rect.Around(preset.GetLogoPosition(0.29f).XY(), preset.LogoMesh!.Bounds.Size.XY() * preset.LogoSizeToPhotoRatio * 0.29f);
        var changed = Enumerable.Range(0, photo.Pixels.Length).Select(index => (X: index % photo.Width, Y: index / photo.Width))
            .Where(at => Vector4.Distance(((Rgba)photo[at.X, at.Y]).ToVector(), ((Rgba)screen[left + at.X, at.Y]).ToVector()) > 0.2f)
            .ToLookup(at => logo.Contains(new Vector2(at.X, at.Y)));
        Assert.InRange(changed[false].Count(), 0, photo.Pixels.Length / 200);
        Assert.InRange(changed[true].Count() / (logo.Width * logo.Height), 0.2f, 1f);
    }
}
