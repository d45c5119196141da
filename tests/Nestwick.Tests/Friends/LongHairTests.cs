using Nestwick.Sockets;
using Tests.School;

namespace Tests.Friends;

public sealed class LongHairTests()
    : FixtureTest(() => Friend.Store(Friend.Dressed("Small peach copper Tiny", "Head Round, Hair Braids, Clothing Shirt 1, Footwear Boots")))
{
    [Theory]
    [InlineData("BedRed")]
    [InlineData("BedLagoon")]
    public void Braids_that_hang_over_the_side_of_a_bed_do_not_come_out_below_it(string name)
    {
        var friend = Friend.InSchool(0);
        ClearAway();
        var bed = Visit(name).GetInChildren<HideAttachedTorso>()!.Socket!;
        Host.Step(60);
        var empty = FootOfTheHeadboard();
        StandOnFloor(friend, 4f);
        Host.Step(30);

        Grab(friend).DragTo(Pixel(10f, -90f), 15).Hold(30).Release();
        Host.Step(60);

        Assert.True(bed.Contains(friend));
        Assert.Equal(empty, FootOfTheHeadboard());
    }

    private List<Rgba32> FootOfTheHeadboard()
    {
        var (from, to, picture) = (Pixel(-150f, -4f), Pixel(-90f, -18f), Host.TakePicture());
        return [.. Enumerable.Range((int)from.Y, (int)(to.Y - from.Y)).SelectMany(y =>
            picture.Pixels.Slice(y * picture.Width + (int)from.X, (int)(to.X - from.X)).ToArray())];
    }
}
