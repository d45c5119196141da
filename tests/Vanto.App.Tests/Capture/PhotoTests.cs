/*
 * Takes photos with PhotoCamera and checks what presets draw onto them, how the camera roll names
 * files, and how a flash fades. A photo is asked for first and delivered in a later frame, so Take
 * wraps the request and steps until the picture is there; the presets' OnPostRender runs on the
 * target in between.
 */
using System.IO;
using VantoPhoto;
using VantoPhoto.Presets;

namespace Tests.Capture;

public sealed class PhotoTests : GameTest
{
    private static readonly Rgba32 s_Red = new(255, 0, 0), s_Black = new(0, 0, 0);

    private readonly PhotoCamera m_Camera = new SceneObject("Camera").Author<PhotoCamera>();
    /// <summary>
    /// Twice as wide as high and centred on its origin; the sizes expected below follow from that
    /// shape.
    /// </summary>
    private readonly TriangleMesh m_Bar = TriangleMesh.Quad(new(-3f, -1.5f, 6f, 3f), s_Red);

    /// <summary>
    /// Away from the origin, so an overlay placed in world space and not by the camera would miss
    /// the photo.
    /// </summary>
    public PhotoTests() => m_Camera.Transform.Position = new(40f, -7f, -10f);

    [Fact]
    public void A_photo_arrives_a_frame_later_and_one_that_nobody_wants_does_not_keep_its_target_for_ever()
    {
        m_Camera.TakePhoto(24, null);
        var unwanted = m_Camera.RenderTarget!;
        List<Texture> photos = [];

        m_Camera.TakePhoto(32, photos.Add);
        Assert.Empty(photos);
        Host.Step(2);

        Assert.Equal((32, 32), (Assert.Single(photos).Width, photos[0].Height));
        Assert.Equal((false, null, null), (m_Camera.Camera.Enabled, m_Camera.RenderTarget, m_Camera.OnCompleteAction));
        // Borrowing the same size hands out the very same target, so the first one went back to
        // the pool although nobody took its photo.
        Assert.Same(unwanted, RenderTarget.Borrow(24, 24, 8));
    }

    [Theory]
    [InlineData(CanvasAlignment.LowerRight, 110, 5)]
    [InlineData(CanvasAlignment.UpperLeft, 10, 55)]
    [InlineData(CanvasAlignment.MiddleCenter, 60, 30)]
    public void The_logo_lies_at_its_anchor_wherever_the_camera_stands(CanvasAlignment alignment, int left, int bottom)
    {
        MemoryContent.Packaged.Add("LogoMesh", m_Bar);
        MemoryContent.Packaged.Add("LogoMaterial", new Material());
        var preset = new CameraRollPhotoPreset { PhotoWidth = 200, PhotoHeight = 100, LogoScale = 0.4f, LogoAlignment = alignment };

        var photo = Take(200, 100, preset.OnPostRender);

        // The logo is 0.4 * 200 = 80 pixels wide and half as high. Margins are a twentieth of each
        // side, 10 and 5: at the lower right it starts at 200 - 80 - 10 = 110. The exact count
        // rules out red anywhere else.
        Assert.Equal((s_Red, s_Red, 80 * 40), (photo[left, bottom], photo[left + 79, bottom + 39], photo.Pixels.Count(s_Red)));
        Assert.Empty(TakeWarnings());
    }

    [Fact]
    public void Several_presets_draw_in_turn_at_one_size_and_one_that_lacks_something_only_complains()
    {
        var overlay = new MeshOverlayPreset { Mesh = m_Bar, Material = new(), MeshScale = 0.5f, MeshAlignment = CanvasAlignment.UpperLeft };
        var dim = new MaterialPreset { Material = new(Shader.Textured) { Color = new(0.2f, 1f, 1f) } };
        var all = new MultiPreset(PhotoPresetResolution.Low)
        {
            Presets = { overlay, new MeshOverlayPreset(), new CameraRollPhotoPreset(), new MaterialPreset(), dim },
        };

        var photo = Take(512, 512, all.OnPostRender);

        // The margin is 512 / 20 = 25.6 pixels, so column 27 is inside the overlay and 24 outside.
        // Red is 0.2 * 255 = 51 because dim runs after the overlay.
        Assert.Equal((new Rgba32(51, 0, 0), s_Black, s_Black), (photo[27, 485], photo[24, 485], photo[27, 27]));
        Assert.Equal((3, 0), (TakeErrors().Count, TakeWarnings().Count));
    }

    [Fact]
    public void A_cropped_overlay_fills_its_photo()
    {
        var preset = new MeshOverlayPreset { Mesh = m_Bar, Material = new(), MeshScale = 0.25f, CropToMesh = true };

        var photo = Take(preset.PhotoWidth, preset.PhotoHeight, preset.OnPostRender);

        // Cropping gives the photo the bar's shape of two to one, so red covers each pixel.
        Assert.Equal((256, 128, 256 * 128), (photo.Width, photo.Height, photo.Pixels.Count(s_Red)));
        Assert.Single(TakeWarnings());
    }

    [Fact]
    public void The_roll_names_a_photo_by_the_local_time_and_takes_no_name_that_leads_elsewhere()
    {
        Host.SetClock(new(2024, 3, 5, 9, 5, 7, 42, DateTimeKind.Local));

        CameraRoll.Save(Texture.White);

        // The photo is written to both folders, with milliseconds in the name.
        Assert.All([AppFolders.Data, AppFolders.Pictures], folder => Assert.True(File.Exists($"{folder}/2024-03-05-090507.042.png")));
        Assert.Throws<ArgumentException>(() => CameraRoll.Save(Texture.White, "../photo.png"));
    }

    [Fact]
    public void A_flash_whitens_the_whole_view_fades_and_goes()
    {
        Host.Resize(64, 36);
        (m_Camera.Camera.Enabled, m_Camera.Camera.IsMain) = (true, true);
        var completions = 0;
        var flash = PhotoFlash.Create(m_Camera.Camera, 1f, () => completions++);

        Host.Step();
        Assert.Equal(64 * 36, Host.TakePicture().Pixels.Count(Rgba32.White));
        Host.StepUntil(() => flash.State == PhotoFlashState.Fade);
        Host.Step(14);
        // 0.875 * 255 is about 223, checked on the way down and not only at the ends.
        Assert.Equal(0.875 * 255, Host.TakePicture()[0, 0].R, tolerance: 1);
        Host.Step(18);

        Assert.Equal((1, false), (completions, flash.IsAlive()));
    }

    private Texture Take(int width, int height, Action<RenderTarget, Transform> step)
    {
        Texture? photo = null;
        m_Camera.TakePhoto(width, height, step, taken => photo = taken);
        // The callback comes in a later frame, so returning earlier would give null.
        Host.StepUntil(() => photo is not null);
        return photo!;
    }
}
