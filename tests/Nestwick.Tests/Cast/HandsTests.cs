/*
 * Checks which things a character's hand takes from a finger and how much of an apple can be seen
 * in it. A hand is the StackBase socket of a PruneNonHoldable, and a thing is taken once it sits
 * in that socket. The last test compares pictures through SharesInSight, which changes the apples'
 * renderers for a while and then shows them again.
 */
using Nestwick.Holding;
using VantoPlayset.Pieces;

namespace Tests.Cast;

public sealed class HandsTests : CastTest
{
    // The first is too long to be held by the middle, the second stands on the floor before it is down at the paw. Close above the
    // third paw there is a free place on the grass.
    [Theory]
    [InlineData("Tavi", "Ukulele")]
    [InlineData("Noro", "Apple")]
    [InlineData("Garro", "Apple", 9.6f)]
    public void A_hand_takes_what_a_finger_puts_on_the_paw(string name, string kind, float x = 0f)
    {
        LookAt(MiddleOf("lawn") + x);
        var (who, thing) = (Summon(name, 0f), Summon(kind, -4f));
        var hand = who.GetInChildren<PruneNonHoldable>()!.StackBase!;
        // The finger ends 22 pixels beside the socket and not on it, so the hand has to allow for
        // an inexact aim.
        var paw = PixelOf(hand.Position) + new Vector2(22f, -4f);

        Grab(thing).DragTo(paw, 20).Hold(20).Release();
        Host.Step();

        Assert.Same(hand, thing.Socketable!.Socket);
    }

    [Theory]
    [InlineData(0f, false)]
    [InlineData(-1.7f, true)]
    [InlineData(-4f, true)]
    public void A_hand_that_somebody_hides_takes_nothing(float x, bool takesIt)
    {
        LookAt(MiddleOf("lawn"));
        var behind = Summon("Teb", 0f);
        var hand = behind.GetInChildren<PruneNonHoldable>()!.StackBase!;
        // Pumbo is placed relative to the hand: at 0 it hides the hand, which then takes nothing,
        // while at -1.7 and -4 the hand is clear enough to take the block.
        Summon("Pumbo", hand.Position.X + x);
        var block = Summon("BlockHeart", 5f);

        Bring(Grab(block), block, () => hand.Position).Release();
        Host.Step(90);

        Assert.Equal(takesIt, hand.Contains(block));
    }

    [Fact]
    public void A_hand_pulls_no_pillow_from_under_somebody()
    {
        LookAt(MiddleOf("lawn"));
        var (who, bear, pillow) = (Summon("Wilo", 0f), Summon("Pashka", -4f), Summon("PillowRed", 4f));
        var hand = who.GetInChildren<PruneNonHoldable>()!.StackBase!;
        Carry(bear, pillow.Socket!.Position);
        Host.Step(60);

        Bring(Grab(pillow), pillow, () => hand.Position).Release();
        Host.Step(90);

        Assert.Same(pillow.Socket, bear.Socketable!.Socket);
        Assert.NotEmpty(FingerRoom(pillow));
    }

    [Fact]
    public void At_every_home_two_thirds_of_an_apple_show_in_either_hand()
    {
        Piece[] apples = [Summon("Apple", 0f), Summon("Apple", 0f)];
        var skins = Array.ConvertAll(apples, apple => apple.Transform.Find("Body")!.Object.Get<MeshRenderer>()!);
        var hidden = new List<string>();

        foreach (var who in Cast)
        {
            var hands = who.Object.GetAllInChildren<PruneNonHoldable>().ConvertAll(hand => hand.StackBase!);
            foreach (var (hand, apple) in hands.Zip(apples))
            {
                // The same two apples go round the whole cast, so a hand is emptied first and each
                // apple is freed from the floor before it is attached.
                if (hand.GetFirstContent() is Piece held) SendAway(held);
                apple.Floorable!.ClearFloor();
                hand.Attach(apple);
            }

            LookAt(who);
            Host.Step(2);
            var shares = SharesInSight(skins);
            // Failures are gathered, so that one run names them together. 900 of 1200 pixels are
            // 0.75 and pass; 700 are 0.58 and are listed.
            hidden.AddRange(hands.Zip(shares).Where(hand => hand.Second < 2f / 3f)
                .Select(hand => $"{who.Object.Name}, {hand.First.Object.Name}: {hand.Second:P0}"));
        }

        Assert.True(hidden.Count == 0, string.Join('\n', hidden));
    }

    // Of the pixels that each would change if it were in front of everything, the share that it does change.
    private IEnumerable<float> SharesInSight(MeshRenderer[] skins)
    {
        var asTheyAre = Picture();
        Array.ForEach(skins, skin => skin.SortingOrder++);
        var inFront = Picture();
        // Puts the order back to 0, which the skins must have had before, and hides them. The
        // third picture is the background that both others are compared with.
        Array.ForEach(skins, skin => (skin.SortingOrder, skin.Enabled) = (0, false));
        var without = Picture();
        Array.ForEach(skins, skin => skin.Enabled = true);

        // Select runs when the caller walks through the result, and the bounds are read then, so
        // the apples must not move before that. Max(1, ...) avoids a division by zero for an apple
        // out of view, whose share becomes 0.
        return skins.Select(skin => (float)Changed(skin, asTheyAre) / Math.Max(1, Changed(skin, inFront)));

        Rgba32[] Picture() => Host.TakePicture().Pixels.ToArray();

        int Changed(MeshRenderer skin, Rgba32[] picture)
        {
            var (min, max) = (PixelOf(skin.Bounds.Min.XY()), PixelOf(skin.Bounds.Max.XY()));
            var area = Rect.Around((min + max) / 2f, max - min);
            // Pixels lie row by row: in a picture of width w, index w + 5 is column 5 of row 1.
            // The area keeps changes elsewhere, such as the other apple's, out of the count.
            return Enumerable.Range(0, picture.Length)
                .Count(pixel => picture[pixel] != without[pixel] && area.Contains(new(pixel % Display.Width, pixel / Display.Width)));
        }
    }
}
