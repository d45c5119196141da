using Tests.School;
using VantoPlayset.Sockets;

namespace Tests.Friends;

public sealed class LongCapeTests()
    : FixtureTest(() => Friend.Store(Friend.Dressed("Tall peach copper Tiny", "Head Round, Hair Locs, Clothing Cape 1, Footwear Boots")))
{
    [Fact]
    public void A_friend_in_the_longest_cape_is_in_the_molehill_with_all_of_it()
    {
        var friend = Friend.InSchool(0);
        ClearAway();
        var heap = Visit("Molehill");
        var hole = heap.GetInChildren<SocketProximityPoint>()!.Socket!;
        friend.Moveable!.Position = new(5f, 2f);
        VantoPlayset.Stagings.PieceAttacherUtil.AttachPiece(friend.Socketable!.Socket!, friend);
        Host.Step(5);

        Carry(friend, hole.Position);
        Host.Step(60);

        Assert.True(hole.Contains(friend));
        var hem = friend.Object.GetAllInChildren<MeshRenderer>().Where(part => part.Enabled).Min(part => part.Bounds.Min.Y);
        Assert.True(hem > heap.Transform.XY.Y, $"{heap.Transform.XY.Y - hem} of it hangs out below the heap.");
    }
}
