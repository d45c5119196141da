/*
 * Checks the project-wide services: finding content information, deciding whether downloads may
 * run, snapshots of physics and time settings, layer masks and the screen orientation. Most tests
 * change global state such as SpacePhysics.Current, FrameClock or Display and then read it back,
 * so the order of the steps within a test matters.
 */
using VantoApp.Content;
using VantoApp.Project;

namespace Tests.Project;

public sealed class ProjectTests : GameTest
{
    /// <summary>
    /// Both entries derive from ContentInfo, yet asking for the base class finds nothing: the
    /// lookup compares the exact type.
    /// </summary>
    [Fact]
    public void A_content_is_found_by_its_exact_class_and_the_first_of_two_wins()
    {
        var first = new Farm();
        var project = new ProjectInfo { m_ContentInfo = [first, new Farm()] };

        Assert.Same(first, project.GetContentInfo<Farm>());
        Assert.Null(project.GetContentInfo<ContentInfo>());
    }

    /// <summary>
    /// A null means that no choice is stored, and carrier data is then refused just as if Wi-Fi
    /// were demanded. A stored 2 lets it through.
    /// </summary>
    [Theory]
    [InlineData(Reachability.None, 0, ProjectNavigatorError.NoInternet)]
    [InlineData(Reachability.CarrierData, null, ProjectNavigatorError.NoWifi)]
    [InlineData(Reachability.CarrierData, 2, ProjectNavigatorError.None)]
    [InlineData(Reachability.LocalNetwork, 1, ProjectNavigatorError.None)]
    public void Downloads_follow_the_road_and_the_stored_choice(Reachability road, int? wifiOnly, ProjectNavigatorError expected)
    {
        Connectivity.Pretended = road;
        if (wifiOnly is { } choice) Preferences.SetInt("VantoApp.Project.ProjectNavigator.DownloadViaWiFiOnly", choice);

        // The result is read without stepping the host, so the check must be complete once it is
        // constructed.
        var check = new InternetReachabilityYieldInstruction(new SceneObject("Host").Add<Camera>());

        Assert.Equal((expected, expected == ProjectNavigatorError.None), (check.Error, check.IsInternetReachable));
    }

    /// <summary>
    /// The values are snapshotted, overwritten by pushing other managers, and snapshotted again.
    /// That second snapshot must not replace the first, or the pushes after it would bring back the
    /// overwritten values.
    /// </summary>
    [Fact]
    public void The_default_snapshots_keep_the_first_values_and_bring_them_back()
    {
        var (space, plane) = (SpacePhysics.Current, PlanePhysics.Current);
        space.Layers.SetIgnored(7, 3, true);
        plane.ContactOffset = 0.5f;
        TakeDefaults();

        new DynamicsManager().Push();
        new Physics2DSettings().Push();
        new TimeManager { m_FixedTimestep = 1f }.Push();
        Assert.True(space.Layers.IsIgnored(31, 0) && plane.ContactOffset == 0f && FrameClock.FixedStep == 1f);
        TakeDefaults();
        DynamicsManager.DefaultDynamicsManager!.Push();
        Physics2DSettings.DefaultPhysics2DSettings!.Push();
        TimeManager.DefaultTimeManager!.Push();

        // Row 3 holds bits for layers 3 and up only, and a set bit means that the pair collides.
        // The ignored pair with layer 7 clears bit 7, which gives -8 - 128 = -136.
        Assert.Equal(~0 << 3 & ~(1 << 7), DynamicsManager.DefaultDynamicsManager.m_LayerCollisionMatrix[3]);
        // The pair was set as 7, 3 and is read as 3, 7, so the order of the two layers must not
        // matter.
        Assert.Equal((true, false), (space.Layers.IsIgnored(3, 7), space.Layers.IsIgnored(31, 0)));
        Assert.Equal((0.5f, 0.02f), (plane.ContactOffset, FrameClock.FixedStep));

        static void TakeDefaults()
        {
            DynamicsManager.CreateDefaultDynamicsManager();
            Physics2DSettings.CreateDefaultPhysics2DSettings();
            TimeManager.CreateDefaultTimeManager();
        }
    }

    /// <summary>
    /// The mask is the single bit of layer 4, 1 &lt;&lt; 4 = 16, though the platform calls that
    /// layer Pond and Pond is not asked for. A layer needs some name on the platform, not the same
    /// one. Index 40 lies beyond the 32 layers and gives an empty name with an error.
    /// </summary>
    [Fact]
    public void A_mask_holds_only_layers_that_both_the_content_and_the_platform_name()
    {
        var tags = new TagManager();
        tags.Reset();
        RenderLayers.SetName(4, "Pond");

        Assert.Equal(1 << 4, LayerMask.GetMask(tags.Layers, "Water", "UI", "Lava"));
        Assert.Equal("", LayerMask.LayerToName(tags.Layers, 40));
        Assert.Equal("Layer index is out of bounds: 40", Assert.Single(TakeErrors()));
    }

    /// <summary>
    /// Entries are counted, not distinct contents, as Repeat lists one Farm twice. With a single
    /// content the transition changes nothing; with two it also stops the rotation, and leaving
    /// must restore both.
    /// </summary>
    [Theory]
    [InlineData(1, ScreenOrientation.LandscapeLeft)]
    [InlineData(2, ScreenOrientation.Portrait)]
    public void Only_among_several_contents_is_the_view_held_upright_for_a_while(int contents, ScreenOrientation meanwhile)
    {
        TestContent.AddResource("ProjectInfo", new ProjectInfo { m_ContentInfo = [.. Enumerable.Repeat(new Farm(), contents)] });
        var helper = new PortraitAppHelper();

        helper.TransitionIntoPortraitApp();
        Assert.Equal((meanwhile, contents == 1), (Display.Orientation, Display.RotatesToLandscapeRight));
        helper.TransitionOutOfPortraitApp();

        Assert.Equal((ScreenOrientation.LandscapeLeft, true), (Display.Orientation, Display.RotatesToLandscapeRight));
    }

    private sealed class Farm : ContentInfo;
}
