using VantoPlayset.Core;
using VantoPlayset.Panning;
using VantoPlayset.Spots;
using VantoTouch;
using VantoUtils;

namespace Tests.Panning;

public sealed class PanTests : ToyBoxTest
{
    private PanTargetTracker Tracker => Box.Pan.Tracker!;

    [Fact]
    public void TheSceneAndItsToysFollowAFingerOnTheBackground()
    {
        var toy = Box.Toy(1f);

        LetGo(Press(4f, 2f).DragTo(Box.Pixel(-1f, 3f), 20).Hold(60));
        Host.Step(30);

        Assert.Equal(5f, Box.ViewX, 0.01f);
        AssertAt(-4f, Standing, toy);
    }

    [Fact]
    public void AFlungViewRunsOutAndStops()
    {
        var finger = Press(4f, 2f).DragTo(Box.Pixel(-4f, 2f), 40);
        var released = Box.ViewX;

        LetGo(finger);
        Host.Step(200);

        Assert.Equal(0.2f * 0.92f / 0.08f, Box.ViewX - released, 0.01f);
        Assert.Equal(Vector2.Zero, Box.Content.Velocity);
    }

    [Theory]
    [InlineData(1f)]
    [InlineData(-1f)]
    public void TheViewBleedsPastAnEndAndSpringsBackWithoutSwingingThrough(float side)
    {
        Box.Projector.ParallaxPosition = new(side * ToyBox.PanRange, 0f);

        var finger = Press(side * 4f, 2f).DragTo(Box.Pixel(side * -4f, 2f), 20).Hold(40);
        Assert.Equal(ToyBox.PanRange + 1.5f, side * Box.ViewX, 0.01f);

        LetGo(finger);
        Host.Step(30);
        Assert.InRange(side * Box.ViewX, ToyBox.PanRange - 0.01f, ToyBox.PanRange + 0.05f);
    }

    [Fact]
    public void AHardFlingAtAnEndComesBackToIt()
    {
        Box.Projector.ParallaxPosition = new(5f, 0f);

        LetGo(Press(8f, 2f).DragTo(Box.Pixel(-8f, 2f), 4));
        Host.Step(180);

        Assert.Equal(ToyBox.PanRange, Box.ViewX, 0.05f);
    }

    [Fact]
    public void TheViewDoesNotPanWithAFingerThatHoldsAToyButWithASecondOne()
    {
        var toy = Box.Toy(-4f);

        Carry(toy, 4f, 0f);
        Assert.Equal(0f, Box.ViewX);

        Press(0f, 3f).DragTo(Box.Pixel(-3f, 3f), 10).Hold(60);
        Assert.Equal(3f, Box.ViewX, 0.01f);
        AssertAt(4f, 0f, toy);
    }

    [Fact]
    public void ThePanLetsGoOfAFingerThatSlidesOntoAToyEarly()
    {
        var toy = Box.Toy(0f);
        toy.Get<TouchArea>()!.UseUnboundTouches = true;

        Press(0.6f, Standing).DragTo(Box.Pixel(-3f, Standing), 60);

        Assert.Same(Box.Hand, SocketOf(toy));
        Assert.False(Box.Pan.Dragger!.IsGrabbed);
        Assert.Equal(0f, Box.ViewX, 0.05f);
    }

    [Fact]
    public void AGrabberThatIsSwitchedOffLetsGoOfItsFinger()
    {
        var finger = Press(4f, 2f).DragTo(Box.Pixel(1f, 2f), 20).Hold(60);

        Box.Pan.Dragger!.Grabber!.Enabled = false;
        finger.DragTo(Box.Pixel(-4f, 2f), 20).Hold(20);

        Assert.False(Box.Pan.Dragger.IsGrabbed);
        Assert.Equal(3f, Box.ViewX, 0.01f);
    }

    [Theory]
    [InlineData(0f, 0f, -0.01f, 0.1f, -0.01f)]
    [InlineData(19.95f, 0f, -0.01f, 0.1f, -0.005f)]
    [InlineData(-19.95f, 0f, 0.01f, 0.1f, 0.005f)]
    [InlineData(19f, -0.5f, -0.01f, 0.1f, 0.01f)]
    [InlineData(19f, -0.5f, -0.01f, 0f, -0.01f)]
    public void APullIsBentSoThatThePanCoastsToItsEndButByNoMoreThanTwiceItsSize(
        float view, float velocity, float pull, float damping, float expected)
    {
        Box.Projector.ParallaxPosition = new(view, 0f);
        (Box.Content.Velocity, Tracker.Damper!.m_Damping) = (new(velocity, 0f), damping);

        Assert.Equal(expected, Tracker.ClampTrackingForce(new(pull, 0f)).X, 1e-5f);
    }

    [Fact]
    public void AToyDraggedToTheEdgePansTheViewUpToTheEndOfTheScene()
    {
        var toy = Box.Toy(0f);

        Carry(toy, 8f, 0f).Hold(35);
        Assert.InRange(Box.ViewX, 5f, 12f);

        Host.Step(300);
        Assert.Equal(ToyBox.PanRange, Box.ViewX, 0.1f);
        AssertAt(8f, 0f, toy);
    }

    [Fact]
    public void AToyPickedUpAtTheEdgePansNothingUntilItMovesOutwards()
    {
        var finger = Carry(Box.Toy(8f), 6f, 0f);
        Assert.Equal(0f, Box.ViewX, 0.001f);

        finger.DragTo(Box.Pixel(8f, 0f), 10).Hold(20);
        Assert.True(Box.ViewX > 1f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ATargetThatIsGonePullsNoMore(bool isDestroyed)
    {
        var toy = Box.Toy(0f);
        if (isDestroyed) Tracker.Add(toy.Moveable, default);
        else Carry(toy, 8f, 0f);
        Assert.False(Tracker.IsEmpty);

        if (isDestroyed) toy.Object.Destroy();
        else toy.Get<GrabbedPanTarget>()!.Enabled = false;
        Host.Step(2);

        Assert.True(Tracker.IsEmpty);
    }

    [Theory]
    [InlineData(1f, 1f, 0.08f)]
    [InlineData(0.5f, 0f, 0.08f)]
    [InlineData(0.5f, 1f, 0f)]
    public void SettingsAtTheEndsOfTheirRangesStillPan(float safeArea, float fade, float damping)
    {
        (Tracker.m_SafeArea, Tracker.m_ResponseFade, Tracker.Damper!.m_Damping) = (safeArea, fade, damping);
        var target = Make.Body("target");
        Tracker.Add(target, default);
        Host.Step();

        target.Position = new(10f, 0f);
        Host.Step();

        Assert.Equal(0.004f * (1f - damping) / 0.25f, Box.ViewX, 4);
    }

    [Theory]
    [InlineData(0f, 0f, -20f, 20f)]
    [InlineData(5f, 10f, -12.5f, 7.5f)]
    [InlineData(21f, 0f, -41f, 0f)]
    public void ToysAreConfinedToWhatPanningCanShowAtTheirDepth(float view, float depth, float left, float right)
    {
        const float Reach = ToyBox.HalfWidth - ToyBox.Inset;
        Box.Projector.ParallaxPosition = new(view, 0f);

        var boundary = Box.Confiner.CalculateBoundary(depth);

        Assert.Equal(left - Reach, boundary.X, 0.001f);
        Assert.Equal(right + Reach, boundary.Y, 0.001f);
    }

    [Fact]
    public void TheSkyRunsThroughItsColoursFromTheLeftEndToTheRight()
    {
        var sky = Make.Place("sky").Add<SkyGradient>();
        sky.Object.Author<PanGradientController>(c =>
            (c.m_PanDragger, c.m_PanBounds, c.m_GradientList) = (Box.Pan.Dragger, Tracker.Bounds, [sky]));

        Box.Projector.ParallaxPosition = new(10f, 0f);
        Host.Step();

        Assert.Equal(0.75f, sky.Progress);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AConditionalTargetIsFollowedUntilItsConditionEndsOrItIsPutAway(bool isPutAway)
    {
        var car = Make.Body("car", Box.Fixtures);
        var hold = car.Object.Add<Grabbable>();
        var driver = car.Object.Add<SignalingSpotDriver>();
        var search = car.Object.Add<PanTargetTrackerSearch>();
        car.Object.Author<ConditionalPanTarget>(t =>
            (t.m_SignalProvider, t.TrackerProvider, t.BoolProvider, t.Moveable) = (driver, search, hold, car));

        hold.Grab(Box.Camera, new());
        driver.UpdateDriver();
        Assert.Equal([car], Tracker.Targets.Keys);

        if (isPutAway) car.Object.SetActive(false);
        else hold.Release(hold.Touch);
        driver.UpdateDriver();
        Assert.True(Tracker.IsEmpty);
    }
}
