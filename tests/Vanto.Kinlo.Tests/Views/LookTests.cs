/*
 * Checks small visual helpers one at a time: twinkles, material swaps, hub icon sparkles, pinning
 * to a screen edge and audio bars. Each test builds its own objects, switches the helper on
 * through its public calls, steps the host where time matters, and reads the resulting hierarchy,
 * materials or transforms. The tests share no fields, so one can be changed without regard to the
 * others.
 */
using VantoCore.Depth;
using VantoKinlo.Creator.Views;
using VantoKinlo.Creator.Views.Controls;
using VantoKinlo.Utils;

namespace Tests.Views;

public sealed class LookTests : ViewTest
{
    /// <summary>
    /// Two bursts ask for ten twinkles apiece, yet the four points must end up with one star each.
    /// Switching the controller off and on between rounds must reuse the stars. At the end they are
    /// back below the controller, and there are still 6 of them after three rounds.
    /// </summary>
    [Fact]
    public void Twinkles_come_from_one_pool_however_often_their_controller_is_switched_on()
    {
        var points = new SceneObject("Points");
        foreach (var point in Squares(4)) point.Transform.SetParent(points.Transform);
        var shimmer = new SceneObject("Shimmer").Author<ShimmerParticleController>(shimmer =>
        {
            (shimmer.m_PositionParent, shimmer.m_NumberOfParticles) = (points.Transform, 3);
            (shimmer.ParticleTemplates, shimmer.m_DelayBetweenParticles) = ([SceneObject.Asleep("Star").Add<ShimmerParticle>()], new(99f));
        });

        for (var round = 0; round < 3; round++)
        {
            shimmer.Burst(10, 0.1f);
            shimmer.Burst(10, 0.1f);
            Host.Step(40);
            Assert.Equal([1, 1, 1, 1], points.Transform.Children.ToArray().Select(point => point.ChildCount));
            shimmer.Enabled = false;
            shimmer.Enabled = true;
            Host.Step(60);
        }

        Assert.Equal(6, shimmer.Transform.ChildCount);
    }

    /// <summary>
    /// The renderer's material is a different object from the keys in the swap list, so the match
    /// has to go by name. The skin lies below the object that is passed in, which shows that
    /// children are searched too.
    /// </summary>
    [Fact]
    public void Of_two_swaps_for_one_material_name_the_first_counts_and_other_materials_stay()
    {
        Material first = new(), other = new() { Name = "Other" };
        var swapper = new SceneObject("List").Add<MaterialSwapper>();
        swapper.m_SwappableMaterials = [new(new() { Name = "Skin" }, first), new(new() { Name = "Skin" }, new())];
        var (skin, rest) = (Square("Skin").Get<MeshRenderer>()!, Square("Rest").Get<MeshRenderer>()!);
        (skin.SharedMaterial, rest.SharedMaterial) = (new() { Name = "Skin" }, other);
        skin.Transform.SetParent(rest.Transform);

        swapper.SwapMaterials(rest.Object);

        Assert.Equal((first, other), (skin.SharedMaterial, rest.SharedMaterial));
    }

    /// <summary>
    /// The icon is turned by 40 degrees, so the stars are upright only if their angle is reset when
    /// they move to the front layer. Show is called twice on purpose: the second call must not take
    /// the front layer for the stars' home, or Hide would leave them there.
    /// </summary>
    [Fact]
    public void Sparkles_stand_upright_in_the_layer_they_are_given_and_go_back_to_their_icon()
    {
        var (front, icon) = (new SceneObject("Front").Add<Layer>(), new SceneObject("Icon").Add<Layer>());
        var stars = new SceneObject("Stars").Add<Layer>();
        icon.Add(stars);
        icon.Transform.LocalAngle = 40f;
        stars.Object.Add<LayerDepthUpdater>();
        var sparkles = icon.Object.Add<HubIconSparkles>();

        sparkles.SetLayer(front);
        sparkles.Show();
        sparkles.Show();
        Assert.Same(front, stars.Parent);
        Assert.Equal(0f, stars.Transform.Angle, 1e-3f);

        sparkles.Hide();
        Assert.Same(icon, stars.Parent);
    }

    /// <summary>
    /// The camera moves after the button was pinned, so its position has to be worked out again.
    /// The top right corner is pixel (1280, 720), and the depth of 3 must survive the move.
    /// </summary>
    [Fact]
    public void What_is_pinned_to_a_corner_stays_there_when_the_camera_moves_and_keeps_its_depth()
    {
        var pinned = new SceneObject("Button") { Transform = { LocalZ = 3f } }.Author<ScreenEdgePositioner>(pin =>
        {
            (pin.m_Horizontal, pin.m_Vertical) = (ScreenEdgePositioner.HorizontalAlign.Right, ScreenEdgePositioner.VerticalAlign.Top);
            pin.Camera = Camera;
        });

        Camera.Transform.XY = new(4f, -2f);
        Host.Step();

        Assert.True(Vector2.Distance(new(1280f, 720f), Pixel(pinned.Transform.XY)) < 0.1f);
        Assert.Equal(3f, pinned.Transform.LocalZ);
    }

    /// <summary>
    /// Half a second is 30 frames. The second sample starts at frame 20 and lasts to frame 50, so
    /// at frame 45 the bars must still be up although the first sample has run out.
    /// </summary>
    [Fact]
    public void Bars_dance_for_as_long_as_the_latest_sample_lasts_and_then_sink()
    {
        var row = new SceneObject("Row");
        var template = new SceneObject("Bar", row.Transform).Add<AudioVisualizerBar>();
        (template.m_Middle, template.m_MaxVolumeScaleScaler) = (new SceneObject("Middle", template.Transform).Transform, 6f);
        var bars = row.Add<AudioVisualizer>();
        (bars.m_From, bars.m_To) = (row.Transform, new SceneObject("End") { Transform = { XY = new(10f, 0f) } }.Transform);
        (bars.BarTemplate, bars.m_WaveFrameIntervals) = (template, [1]);
        bars.m_Waves = [new() { m_Values = [0f, 1f, -1f] }];

        bars.SetActive(true, 0.5f);
        Host.Step(20);
        bars.SetActive(true, 0.5f);
        Host.Step(25);
        // A value of 1 brings the second bar close to the scaler of 6. Values of 0 and -1 both
        // leave a bar at its resting height of 1, so a negative value does not shrink it.
        Assert.Equal([1f, 5.8f, 1f, 1f], bars.Bars.Take(4).Select(bar => MathF.Round(bar.m_Middle!.LocalScale.Y, 2)));
        Assert.Equal(9f, bars.Bars[^1].Transform.XY.X, 1e-4f);
        Host.Step(200);

        Assert.Equal(1f, bars.Bars[1].m_Middle!.LocalScale.Y, 0.01f);
    }
}
