/*
 * Checks how a mesh graphic turns its mesh into canvas geometry: fitting and aligning, when the
 * geometry is rebuilt, degenerate meshes and allocation. The constructor gives each test the same
 * mesh in a 400 by 100 area. The tests then change properties, step the host and read the
 * geometry, mostly through its bounds.
 */
using VantoUI;
using Fit = VantoUI.MeshGraphicScaleMode;
using Place = VantoUI.MeshGraphicAlignMode;

namespace Tests.Graphics;

public sealed class MeshGraphicTests : GameTest
{
    private static readonly Rgba32 s_Red = new(255, 0, 0);

    private readonly MeshGraphic m_Graphic = TestCanvas.Overlay().Child<MeshGraphic>(400f, 100f);

    /// <summary>
    /// The quad of 2 by 1 at 50 pixels per unit is 100 by 50 unscaled. It begins at x = 0, so its
    /// origin is not its centre and a wrong alignment shows.
    /// </summary>
    public MeshGraphicTests() => (m_Graphic.Mesh, m_Graphic.PixelsPerUnit) = (TriangleMesh.Quad(new(0f, -0.5f, 2f, 1f), s_Red), 50);

    private Rect Drawn => new(m_Graphic.Geometry.Bounds.Min.XY(), m_Graphic.Geometry.Bounds.Size.XY());

    /// <summary>
    /// The area runs from (-200, -50) to (200, 50). AspectFit takes the smaller of 400 / 100 and
    /// 100 / 50, giving 200 by 100. AspectFill takes the larger, giving 400 by 200, which hangs
    /// from the top edge at 50 down to -150. Without alignment the mesh keeps its own origin.
    /// </summary>
    [Theory]
    [InlineData(Fit.AspectFit, Place.MiddleCenter, -100f, -50f, 200f, 100f)]
    [InlineData(Fit.AspectFit, Place.UpperLeft, -200f, -50f, 200f, 100f)]
    [InlineData(Fit.AspectFill, Place.UpperCenter, -200f, -150f, 400f, 200f)]
    [InlineData(Fit.Fill, Place.MiddleCenter, -200f, -50f, 400f, 100f)]
    [InlineData(Fit.FillHorizontal, Place.LowerLeft, -200f, -50f, 400f, 50f)]
    [InlineData(Fit.FillVertical, Place.MiddleRight, 100f, -50f, 100f, 100f)]
    [InlineData(Fit.None, Place.None, 0f, -25f, 100f, 50f)]
    public void The_mesh_is_fitted_and_aligned(Fit fit, Place place, float x, float y, float width, float height)
    {
        (m_Graphic.ScaleMode, m_Graphic.AlignMode) = (fit, place);

        Host.Step();

        Assert.Equal(new(x, y, width, height), Drawn);
    }

    [Fact]
    public void The_geometry_outlasts_a_new_colour_and_rectangle_until_the_window_is_resized()
    {
        m_Graphic.ColorMode = MeshGraphicColorMode.Color;
        Host.Step();

        m_Graphic.Color = Rgba.Black;
        m_Graphic.Area.Stretch();
        Host.Step();
        Assert.Equal((200f, Rgba32.White), (Drawn.Width, m_Graphic.Geometry.Colors[0]));

        // The resize brings the rebuild that takes up both changes. The smaller of 640 / 100 and
        // 360 / 50 is 6.4, hence a width of 640.
        Host.Resize(640, 360);
        Host.Step();
        Assert.Equal((640f, new Rgba32(0, 0, 0)), (Drawn.Width, m_Graphic.Geometry.Colors[0]));
    }

    [Fact]
    public void A_flat_mesh_with_too_few_colours_is_still_drawn_soundly_and_none_draws_nothing()
    {
        (m_Graphic.Mesh, m_Graphic.ScaleMode) = (new([default, Vector3.UnitX, Vector3.UnitX], [0, 1, 2], [s_Red]), Fit.Fill);
        Host.Step();
        // A height of 0 gives no factor to fill with, so the mesh keeps its natural 50 by 0,
        // centred. Vertices beyond the colour list become white.
        Assert.Equal(new(-25f, 0f, 50f, 0f), Drawn);
        Assert.Equal([s_Red, Rgba32.White, Rgba32.White], m_Graphic.Geometry.Colors.ToArray());

        m_Graphic.Mesh = null;
        Host.Step();
        Assert.Equal(0, m_Graphic.Geometry.VertexCount);
    }

    [Fact]
    public void Swapping_meshes_every_frame_allocates_nothing_even_in_a_layout()
    {
        TriangleMesh?[] frames = [m_Graphic.Mesh, TriangleMesh.Quad()];
        m_Graphic.Object.Add<ContentFitter>();
        // The first run may allocate while buffers grow; only the second is measured.
        Play();

        Assert.Equal(0, AllocatedBy(Play));
        Assert.Equal(new(50f), m_Graphic.Area.Size);

        void Play()
        {
            foreach (var frame in frames)
            {
                m_Graphic.Mesh = frame;
                Host.Step(2);
            }
        }
    }
}
