using Nestwick.Time;
using VantoPlayset.Effects.Color;
using VantoPlayset.Time;

namespace Tests.Game;

public sealed class NightRoadTests : RoadTest
{
    private static float Darkness => World.FindFirst<TimeStateFader>()!.Renderer!.SharedMaterial!.Color.A;

    [Theory]
    [InlineData(10)]
    [InlineData(300)]
    public void Leaving_at_dusk_or_at_night_and_coming_back_gives_a_clean_day(int frames)
    {
        StartAndSkipIntro();
        Enter();
        TimeStateManager.Instance!.SetTime(TimeState.Night);
        World.FindFirst<LocalTimeStateToggle>()!.ToggleTimeState();
        Host.Step(frames);
        Assert.True(Darkness > 0f);

        GoHome();
        Enter();

        Assert.Equal(TimeState.Day, TimeStateManager.Instance!.TimeState);
        Assert.Equal(TimeState.Day, World.FindFirst<LocalTimeStateManager>()!.TimeState);
        Assert.Equal(0f, Darkness);
        Assert.All(World.FindAll<TimeStateColorer>(), tint => Assert.Equal(Rgba.White, tint.Get<MaterialColorer>()!.Color));
    }
}
