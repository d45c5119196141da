using System.Reflection;
using Tests.Friends;
using VantoKinlo.Creator;
using VantoKinlo.Rigs;
using VantoMoments;
using VantoPlayset.Rigs;

namespace Tests.Creator;

public sealed class KeepsakeTests : VisitTest
{
    public KeepsakeTests()
    {
        Friend.Store(Friend.Five[0]);
        StartInCreator();
    }

    private static CreatorMomentCapturer Capturer => World.FindFirst<CreatorMomentCapturer>()!;

    [Theory]
    [InlineData(14, "Body", false)]
    [InlineData(16, "Body", true)]
    [InlineData(16, "Hair", false)]
    [InlineData(16, "Hair Clothing", true)]
    public void After_the_first_moment_another_needs_both_time_and_change(int minutes, string steps, bool isMade)
    {
        var kept = new List<string>();
        MomentsAdaptor.CreateMomentsAdaptorImpl = DispatchProxy.Create<IMomentsAdaptor, SignedIn>;
        MomentsCache.OnMomentWasCached += moment => kept.Add($"{moment.ActivityType} {moment.ActivityId} {moment.Assets?.Count}");
        Assert.True(CheckForMoment());
        Host.SetClock(Host.UtcNow.AddMinutes(minutes));
        foreach (var step in steps.Split(' ')) Child.Choose(step, 1);

        Assert.Equal(isMade, CheckForMoment());

        CreatorMomentsController.ClearHistory();
        Assert.True(CheckForMoment());
        string[] types = isMade ? ["new", "edit", "new"] : ["new", "new"];
        Assert.Equal(types.Select(type => $"kinlo-character-{type} character-creator-0 1"), kept);
    }

    [Fact]
    public void The_picture_shows_the_friend_before_a_backdrop_and_nothing_stays_staged()
    {
        var (characters, pictures) = (World.FindAll<KinloCharacter>(includeInactive: true).Count, new List<Texture?>());

        Capturer.CaptureCharacter(null, pictures.Add);
        Capturer.CaptureCharacter(Child.Creator.CharacterPreview!.Object, pictures.Add);
        Capturer.CaptureCharacter(Child.Creator.CharacterPreview!.Object, pictures.Add);
        Host.Step();

        Assert.Equal([false, false, true], pictures.Select(picture => picture is not null));
        var picture = pictures[2]!;
        Assert.Equal((512, 512), (picture.Width, picture.Height));
        var skin = (Rgba32)Friend.Wardrobe.Dyes.Shades("skin", "peach")[0];
        Assert.InRange(picture.Pixels.Count(skin), 2_000, 40_000);
        Assert.InRange(picture.Pixels.Count(Rgba32.White), 0, 10_000);
        Assert.Equal(characters, World.FindAll<KinloCharacter>(includeInactive: true).Count);
        Assert.Empty(Capturer.Object.GetAllInChildren<MeshRenderer>());
    }

    [Fact]
    public void A_shot_that_names_an_anchor_has_that_on_its_stand_in_place_of_the_feet()
    {
        var shot = Capturer.m_ShotConfigs[0] with { m_AnchorType = typeof(Face).FullName };
        Capturer.m_ShotConfigs = [shot];

        Capturer.CaptureCharacter(Child.Creator.CharacterPreview!.Object, null);

        var stand = shot.CharacterPositions[0]!;
        Assert.Equal(stand.Transform.XY.Y, stand.GetInChildren<Face>()!.Transform.XY.Y, 0.01f);
    }

    private bool CheckForMoment()
    {
        bool? isMade = null;
        World.FindFirst<CreatorMomentsController>()!.DoMomentCheck(made => isMade = made);
        Host.StepUntil(() => isMade is not null, limit: 2);
        return isMade!.Value;
    }

    /// <summary>A host with an account to keep moments for, which otherwise has them switched off.</summary>
    public class SignedIn : DispatchProxy
    {
        protected override object? Invoke(MethodInfo? targetMethod, object?[]? args) =>
            targetMethod!.Name == nameof(IMomentsAdaptor.GetCurrentAccountId)
                ? "family"
                : targetMethod.Invoke(new DisabledMomentsAdaptor(), args);
    }
}
