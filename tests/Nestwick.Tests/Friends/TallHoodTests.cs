using Tests.School;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;

namespace Tests.Friends;

public sealed class TallHoodTests()
    : FixtureTest(() => Friend.Store(Friend.Dressed("Tall peach copper Tiny", "Head Round, Hair Bun, Clothing Dress 2, Costume RocketHood 0")))
{
    [Theory]
    [InlineData("BedHoney", "Top")]
    [InlineData("Slide", "Floor")]
    public void A_hat_that_is_brought_to_the_brow_of_a_friend_in_a_tall_hood_stays_in_sight(string seat, string place)
    {
        var friend = Friend.InSchool(0);
        ClearAway();
        Visit(seat);
        Part("Seat").Get<Socket>()!.Attach(friend);
        var hat = PutOnFloor("HatBeanie", 4f);
        Host.Step(60);

        Carry(hat, friend.GetInChildren<Face>()!.Transform.XY + new Vector2(0f, 0.5f));
        Host.Step(60);

        Assert.Equal(place, PlaceOf(hat));
        Assert.NotEmpty(FingerRoom(hat));
    }

    [Fact]
    public void A_hat_goes_on_a_tall_hood_and_not_into_the_bed_behind_the_friend()
    {
        var friend = Friend.InSchool(0);
        ClearAway();
        Visit("BedHoney");
        StandOnFloor(friend, Part("Seat").Transform.XY.X);
        var hat = PutOnFloor("HatBeanie", 4f);
        Host.Step(60);

        Carry(hat, friend.GetInChildren<Face>()!.Transform.XY);
        Host.Step(60);

        Assert.Equal("Top", PlaceOf(hat));
    }

    [Theory]
    [InlineData("BedHoney")]
    [InlineData("BedLagoon")]
    public void A_second_hat_falls_down_in_sight_and_does_not_go_into_the_bed_behind_the_friend(string bed)
    {
        var friend = Friend.InSchool(0);
        ClearAway();
        Visit(bed);
        StandOnFloor(friend, Part("Seat").Transform.XY.X - 0.5f);
        friend.Socket!.Attach(PutOnFloor("HatPrincess", 4f));
        var hat = PutOnFloor("HatTop", 4f);
        Host.Step(60);

        Carry(hat, friend.GetInChildren<Face>()!.Transform.XY);
        Host.Step(60);

        Assert.Equal("Floor", PlaceOf(hat));
    }
}
