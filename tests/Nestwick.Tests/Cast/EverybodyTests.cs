/*
 * Takes a character through a whole day and checks each stage by its state, face, sounds and
 * visible parts. LivesADay runs the stages in order on the same piece, both for the built-in cast
 * and for the five friends that the constructor's prepare action stores. Stages clear away their
 * props or wait until the character is idle, so that the next one begins undisturbed. Bed comes
 * last, as it ends with the character still held by a finger.
 */
using Nestwick.Pieces;
using Nestwick.Sockets;
using Nestwick.Studio;
using Tests.Friends;
using VantoPlayset.Core;
using VantoPlayset.Eating;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;
using VantoPlayset.Stagings;

namespace Tests.Cast;

public sealed class EverybodyTests() : CastTest(() => Friend.Store(Friend.Five))
{
    [Theory]
    [MemberData(nameof(Everybody))]
    public void A_character_looks_eats_drinks_answers_blinks_sleeps_and_wakes(string name) =>
        LivesADay(Summon(name, 0f), PieceKinds.Get(name).Voice.Throat);

    [Theory]
    [InlineData(0, "Tiny")]
    [InlineData(1, "Big")]
    [InlineData(2, "Bird")]
    [InlineData(3, "Middle")]
    [InlineData(4, "Deep")]
    public void A_childs_own_friend_does_all_that_too_in_its_own_voice(int slot, string throat)
    {
        var who = Friend.InSchool(slot);
        StandOnFloor(who, 0f);
        Host.Step(2);

        LivesADay(who, throat);
    }

    private void LivesADay(Piece who, string throat)
    {
        FollowsABlock(who);
        EatsAnApple(who, throat);
        HandsBackACup(who);
        AnswersATap(who, throat);
        ShutsItsEyesByItself(who);
        SleepsInABedAndGetsUpWhole(who, throat);
    }

    private static float Gaze(Piece who) => who.GetInChildren<Eye>()!.Pupil!.LocalPosition.X;

    private static List<MeshRenderer> Shown(Piece who) =>
        who.Transform.Find("Body")!.Object.GetAllInChildren<MeshRenderer>().FindAll(part => part.Enabled);

    private void FollowsABlock(Piece who)
    {
        var (block, face) = (Summon("BlockA", -6f), who.GetInChildren<Face>()!);
        var finger = Grab(block);
        foreach (var side in new[] { -1f, 1f })
        {
            Bring(finger, block, () => face.Position + new Vector2(1.7f * side, 1.7f));
            Assert.Equal("Looking", LookOf(who));
            // Multiplying by side folds both directions into one positive range: with the block on
            // the left, a pupil at -0.1 gives 0.1, while one that looks the wrong way turns
            // negative and fails.
            Assert.InRange(Gaze(who) * side, 0.03f, 0.3f);
            Assert.InRange(face.Transform.Angle * side, 3f, 16f);
        }

        finger.Release();
        Host.Step();
        SendAway(block);
    }

    private void EatsAnApple(Piece who, string throat)
    {
        var apple = Summon("Apple", -6f);
        var finger = Bring(Grab(apple), apple, () => MouthOf(who));
        Assert.Equal("Hungry", LookOf(who));

        finger.Release();
        Host.Step(16);
        Assert.DoesNotContain(apple, Pieces);
        Assert.Equal("Chewing", LookOf(who));
        Assert.Contains(Heard(), clip => clip.StartsWith($"{throat}Chewing", StringComparison.Ordinal));
        Assert.True(Root.Get<SplattingEatObserver>()!.SplatLayer!.SplatCount > 0, "No crumbs fly.");
        Host.StepUntil(() => StateOf(who) == "Idle");
    }

    private void HandsBackACup(Piece who)
    {
        // A tuple is evaluated from left to right, so the cup is there before Pieces is read. It
        // counts as known, and Except leaves what appeared during the drink.
        var (cup, before) = (Summon("CupBlueFull", -6f), Pieces);
        Feed(who, cup);
        Host.StepUntil(() => StateOf(who) == "Idle");

        var empty = Assert.Single(Pieces.Except(before), piece => piece.Object.Name == "CupBlueEmpty");
        Assert.DoesNotContain(cup, Pieces);
        Assert.InRange(empty.Transform.XY.X - MouthOf(who).X, -5f, 5f);
        SendAway(empty);
    }

    private void AnswersATap(Piece who, string throat)
    {
        Host.Press(PixelOf(who.GetInChildren<Face>()!.Position)).Hold(3).Release();
        Host.Step(16);

        Assert.Equal("React", StateOf(who));
        // Chewing clips begin with the same throat, so they are ruled out to be sure that this is
        // an answer.
        Assert.Contains(Heard(), clip => clip.StartsWith(throat, StringComparison.Ordinal) && !clip.Contains("Chewing"));
        Host.StepUntil(() => StateOf(who) == "Idle");
        Host.Step(20);
    }

    private void ShutsItsEyesByItself(Piece who)
    {
        var pupil = who.GetInChildren<Eye>()!.Pupil!;
        // A shut eye is a pupil mesh without vertices. It has to be open at first, or the wait
        // below would measure nothing.
        Assert.NotEqual(0, pupil.Mesh!.VertexCount);
        Assert.InRange(Host.StepUntil(() => pupil.Mesh!.VertexCount == 0), 60, 480);
    }

    private void SleepsInABedAndGetsUpWhole(Piece who, string throat)
    {
        // A bed is told from other seats by HideAttachedTorso, which hides the body of whoever
        // lies there. Last throws if none is free.
        var bed = Root.GetAllInChildren<HideAttachedTorso>().Select(it => it.Socket!).Last(socket => socket.IsEmpty);
        var shown = Shown(who);
        LookAt(bed);
        // Adding -x - 3 brings the character to -3 wherever it stood: from 1 it moves by -4.
        who.Moveable!.Position += new Vector2(-who.Transform.XY.X - 3f, 0f);
        Host.Step(2);

        Bring(Grab(who), who.GetInChildren<ButtAnchor>()!, () => bed.Position + new Vector2(0f, 0.5f)).Release();
        Host.StepUntil(() => LookOf(who) == "Asleep");
        Host.Step(30);
        Assert.Same(bed, who.Socketable!.Socket);
        Assert.Contains(Heard(), clip => clip.StartsWith($"{throat}SnoreLoop", StringComparison.Ordinal));
        // In bed the pictures left enabled are those under the head, hair or spines. The slashes
        // in the pattern demand whole names, so a part called head2 would not pass.
        Assert.All(Shown(who), part => Assert.Matches("/(head|HairJoint|spines)(/|$)", part.Transform.ToString()));

        var finger = Host.Press(PixelOf(who.GetInChildren<Face>()!.Position)).Hold(16);
        Assert.Equal("React", StateOf(who));
        finger.DragTo(new(640f, 500f), 20).Hold(20);
        Assert.False(who.GetInChildren<HideableTorso>()!.Enabled);
        // The list was taken before bed, and the same renderers have to be back in the same order,
        // so a part that stays hidden fails.
        Assert.Equal(shown, Shown(who));
        Assert.All(who.Object.GetAllInChildren<SocketProximityPoint>(), place => Assert.True(place.Enabled));
    }
}
