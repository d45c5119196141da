/*
 * Plays with the five stored friends in the whole school. The constructor hands the storing of
 * their records to the base class as its preparation, and the tests then find a friend by its
 * slot, 0 to 4. Friend.Lowest gives the bottom of its stack, which is the wheelchair for slot 3,
 * while Friend.InSchool gives the friend itself. Most tests look at a place, carry a piece there
 * with a finger, step the host until things settle, and check which socket holds what.
 */
using Nestwick.Pieces;
using Nestwick.Sockets;
using Tests.School;
using VantoKinlo.Rigs;
using VantoKinlo.UI;
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Toggles;

namespace Tests.Friends;

public sealed class FriendsInSchoolTests() : FixtureTest(() => Friend.Store(Friend.Five))
{
    [Fact]
    public void All_five_stand_on_the_floor_as_stacks_in_their_own_colours_and_no_button_shows()
    {
        // Kinds from the bottom up, by slot. Slot 2 owns a crown, but the hood of its costume
        // hides it, so no hat stands in its stack. Slot 3 is the one that begins with a
        // wheelchair.
        string[] stacks =
            ["KinloMember00 HatCat", "KinloMember01", "KinloMember02", "WheelchairSport KinloMember03 HatWizard", "KinloMember04"];
        string[] skins = ["F7B183FF", "875440FF", "62C0A2FF", "C97C4AFF", "B79BD8FF"];

        for (var slot = 0; slot < 5; slot++)
        {
            var lowest = Friend.Lowest(slot)!;
            var colors = lowest.Object.GetAllInChildren<MeshRenderer>().SelectMany(WardrobeTests.ColorsOf).ToList();
            Assert.Equal(stacks[slot], Friend.StackOn(lowest));
            Assert.Equal("Floor", PlaceOf(lowest));
            Assert.Contains(skins[slot], colors.Select(color => color.ToHex()));
            Assert.DoesNotContain(colors, WardrobeTests.IsMarker);
        }
        Assert.True(Root.GetInChildren<BouncyScalingButton>()!.Transform.LocalScale.X < 0.01f);
        Assert.Empty(TakeWarnings());
    }

    [Fact]
    public void A_hat_comes_off_and_keeps_the_colour_of_the_hair_that_shows_again()
    {
        var friend = Friend.InSchool(0);
        var hat = Holder(friend.Socket!)!;
        // The search includes inactive objects, because the bun is switched off while the hat
        // covers it.
        var bun = friend.Object.GetAllInChildren<KinloPart>(true).Single(part => part.Identifier == "HairBun.hair-top").Object;
        LookAt(friend);
        Assert.False(bun.ActiveInHierarchy);

        Carry(hat, Find("Wilo").Socket!.Position);

        Assert.Same(Find("Wilo").Socket, hat.Socketable!.Socket);
        Assert.True(bun.ActiveInHierarchy);
        // The hat was tinted for its first owner's hair and must not change when another character
        // wears it.
        Assert.Contains("DC6A33FF",
            hat.Object.GetAllInChildren<MeshRenderer>().SelectMany(WardrobeTests.ColorsOf).Select(color => color.ToHex()));
        // The bun has to be more than visible: a finger must get hold of the friend by it.
        Assert.True(IsTakenBy(friend, "HairBun.hair-top"));
    }

    [Fact]
    public void A_finger_takes_a_friend_by_anything_that_it_wears()
    {
        (int, string)[] worn =
        [
            (1, "AccessoryBalloon"), (1, "HairLocs.hair-front"), (2, "CostumeBeeHead.covering-front"),
            (4, "CoveringTurban.covering-front"), (4, "AccessoryWings"),
        ];

        // The view moves to the friend first, since a finger presses a pixel of the screen and the
        // part must be on it.
        foreach (var (slot, part) in worn)
        {
            LookAt(Friend.InSchool(slot));
            Assert.True(IsTakenBy(Friend.InSchool(slot), part), part);
        }
    }

    /// <summary>
    /// The toy is let go at the socket itself or 1.2 below it, in front of the face. Both have to
    /// end in the same socket.
    /// </summary>
    [Theory]
    [InlineData(0f)]
    [InlineData(-1.2f)]
    public void What_is_put_on_the_head_of_a_friend_in_a_hood_stands_on_the_hood(float above)
    {
        var friend = Friend.InSchool(2);
        LookAt(friend);
        var toy = PutOnFloor("BlockA", 5f);

        Carry(toy, friend.Socket!.Position + new Vector2(0f, above));
        Host.Step(60);

        Assert.Same(friend.Socket, toy.Socketable!.Socket);
        var hood = friend.Object.GetAllInChildren<KinloPart>().Single(part => part.Identifier == "CostumeBeeHead.covering-front");
        // The foot of the toy is tested 0.05 higher than it is, so that it may touch the rim of
        // the hood but not sink into it.
        Assert.False(hood.Get<Collider2D>()!.Contains(toy.Floorable!.FootAnchor!.Transform.XY + new Vector2(0f, 0.05f)));
    }

    [Fact]
    public void What_is_let_go_at_the_feet_of_a_friend_stays_in_sight()
    {
        for (var slot = 0; slot < 5; slot++)
        {
            var friend = Friend.Lowest(slot)!;
            LookAt(friend);
            var toy = PutOnFloor(slot < 3 ? "BlockA" : "BlockB", 5f);

            // Lets go a little to the left of the friend and close to the floor, where a wide cape
            // or a wheelchair could cover the block.
            Carry(toy, new(friend.Transform.XY.X - 0.4f, 0.4f));
            Host.Step(60);

            Assert.True(FingerRoom(toy).Count > 0, $"{toy} vanished behind friend {slot}");
        }
    }

    [Fact]
    public void A_friend_gets_out_of_its_wheelchair_and_one_of_the_cast_sits_down_in_it()
    {
        var (chair, friend, other) = (Friend.Lowest(3)!, Friend.InSchool(3), Find("Teb"));
        LookAt(chair);
        // The friend has to leave before the other can sit down, as the seat is taken until then.
        Carry(friend, new(-7f, 0.4f));
        Host.Step(60);
        StandOnFloor(other, 4f);
        Host.Step(5);

        Carry(other, chair.Socket!.Position);
        Host.Step(60);

        // The text is cut to the 19 characters of the expected one, so whatever Teb carries on its
        // head does not matter.
        Assert.Equal("WheelchairSport Teb", Friend.StackOn(chair)[..19]);
        // Being in the socket is not enough: the sitter's own seat anchor must meet the chair's
        // socket within 0.05.
        Assert.Equal(0f, Vector2.Distance(chair.Socket.Position, other.Alignable!.GetAnchor<ButtAnchor>()!.Position), 0.05f);
        Assert.Equal("KinloMember03 HatWizard", Friend.StackOn(friend));
    }

    [Theory]
    [InlineData("WhoopieCushion", false)]
    [InlineData("WhoopieCushion", true)]
    [InlineData("Drum", true)]
    public void A_wheelchair_that_is_let_go_over_a_thing_stands_on_the_floor(string kind, bool isEmpty)
    {
        LookAt(MiddleOf("meadow"));
        var (chair, thing) = (Friend.Lowest(3)!, Find(kind));
        StandOnFloor(thing, -1f);
        // Taking the friend out first makes the chair an empty piece, which must be turned away
        // from the thing's socket just like a taken one.
        if (isEmpty) StandOnFloor(Friend.InSchool(3), -5f);
        StandOnFloor(chair, 3f);
        Host.Step(5);

        Carry(chair, thing.Socket!.Position);
        Host.Step(60);

        Assert.True(thing.Socket.IsEmpty);
        Assert.Equal("Floor", PlaceOf(chair));
    }

    [Fact]
    public void A_friend_in_a_wheelchair_keeps_its_hat_on_a_ride()
    {
        var (chair, seat) = (Friend.Lowest(3)!, Visit("SpringRide").GetInChildren<SocketProximityPoint>()!.Socket!);
        StandOnFloor(chair, -5f);
        Host.Step(5);

        Carry(chair, seat.Position);
        Host.Step(60);

        // Names the whole stack, so a friend that slid off the chair or a hat that was lost on the
        // way both show as a difference.
        Assert.Equal("WheelchairSport KinloMember03 HatWizard", Friend.StackOn((Piece?)seat.GetFirstContent()));
    }

    [Fact]
    public void A_friend_in_the_longest_cape_is_in_the_molehill_with_all_of_it()
    {
        var friend = Friend.InSchool(1);
        ClearAway();
        var heap = Visit("Molehill");
        var hole = heap.GetInChildren<SocketProximityPoint>()!.Socket!;
        StandOnFloor(friend, 5f);
        Host.Step(5);

        Carry(friend, hole.Position);
        Host.Step(60);

        Assert.True(hole.Contains(friend));
        // The lowest edge of whatever is drawn, leaving out renderers that are switched off. The
        // heap's own origin serves as the line below which nothing may hang.
        var hem = friend.Object.GetAllInChildren<MeshRenderer>().Where(part => part.Enabled).Min(part => part.Bounds.Min.Y);
        Assert.True(hem > heap.Transform.XY.Y, $"{heap.Transform.XY.Y - hem} of it hangs out below the heap.");
    }

    [Fact]
    public void A_friend_whose_wheelchair_is_put_into_a_bed_is_not_in_bed_itself_and_does_not_sleep_on_when_it_gets_out()
    {
        var (chair, friend) = (Friend.Lowest(3)!, Friend.InSchool(3));
        var bed = Visit("BedBlue").GetInChildren<HideAttachedTorso>()!.Socket!;
        // Attaches the chair with the friend still in it, so the friend comes to the bed on
        // something else and is then carried out from there.
        bed.Attach(chair);

        Carry(friend, bed.Position + new Vector2(5f, -1f));
        Host.Step(60);

        Assert.Equal("Floor", PlaceOf(friend));
        Assert.False(friend.GetInChildren<HideableTorso>()!.Enabled);
    }

    [Fact]
    public void No_place_in_the_school_swallows_or_flings_away_a_friend_its_hat_or_its_wheelchair()
    {
        var (friend, chair) = (Friend.InSchool(1), Friend.Lowest(3)!);
        var (hat, floor) = (Holder(Friend.InSchool(0).Socket!)!, chair.Socketable!.Socket!);
        // Frees the chair, so that it goes round as a guest of its own and not with a friend in
        // it.
        floor.Attach(Friend.InSchool(3));
        // Takes the empty places once, before the guests fill any. Sockets that belong to a piece
        // are left out, and one with several proximity points counts once.
        var places = Root.GetAllInChildren<SocketProximityPoint>().Select(point => point.Socket).OfType<Socket>()
            .Where(place => place.IsEmpty && place.GetInParents<Piece>() is null).Distinct().ToList();
        // Guards against a search that finds next to nothing, with which the loop below would pass
        // without testing much.
        Assert.True(places.Count > 20);

        // Each lies in each place for longer than any swallow takes.
        Piece[] guests = [friend, chair, hat];
        for (var turn = 0; turn < places.Count; turn++)
        {
            foreach (var (index, guest) in guests.Index())
            {
                // The guests sit in neighbouring places and move on by one each turn: 0, 1 and 2,
                // then 1, 2 and 3. The remainder wraps them round at the end, so each guest has
                // been in each place after the last turn.
                var place = places[(turn + index) % places.Count];
                // The guest is moved there before it is attached, so the distance checked below
                // comes from the attaching alone.
                guest.Moveable!.Position = place.Position;
                place.Attach(guest);
                Assert.True(Vector2.Distance(place.Position, guest.Moveable.Position) < 5f, $"{guest} jumps away from {place}");
            }
            Host.Step(150);
            Assert.All(guests, guest =>
                Assert.True(guest is { Object.ActiveInHierarchy: true, Socketable.Socket: not null, Transform.SceneScale.X: > 0.3f },
                    $"{turn}"));
            // Clears the places for the next turn, in which a guest moves to the place that its
            // neighbour has just held.
            foreach (var guest in guests) floor.Attach(guest);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_a_visitor_has_of_a_friend_stays_in_the_school_when_the_door_shuts_on_it(bool isInHand)
    {
        Visit("HouseDoor");
        Part<Toggle>().ToggleNext();
        Host.Step(60);
        var visitor = Holder(Part<PieceSpawner>().Socket!)!;
        // The hat goes into the visitor's hand, the friend into the visitor's own socket, so both
        // ways of holding something are tried.
        var guest = isInHand ? Holder(Friend.InSchool(0).Socket!)! : Friend.InSchool(1);
        guest.Moveable!.Position = visitor.Socket!.Position;
        (isInHand ? Part("HandLeft").Get<Socket>()! : visitor.Socket).Attach(guest);

        Part<Toggle>().ToggleNext();
        Host.Step(120);

        Assert.DoesNotContain(visitor, Pieces);
        Assert.Contains(guest, Pieces);
        Assert.NotNull(guest.Socketable!.Socket);
        // Kept is not enough: the guest must also lie within 4 units of the middle, where it can
        // be found again.
        Assert.InRange(guest.Transform.XY.X, -4f, 4f);
    }

    /// <summary>Whether a finger gets a friend at the far end of one of its parts.</summary>
    private bool IsTakenBy(Piece friend, string part)
    {
        // Searches active parts alone, so a part that is hidden makes this throw instead of
        // returning false.
        var shown = friend.Object.GetAllInChildren<KinloPart>().Single(each => each.Identifier == part).Get<MeshRenderer>()!;
        var middle = friend.Transform.XY;
        var corners = shown.Mesh!.Positions.ToArray().Select(corner => shown.Transform.PointToScene(corner).XY());
        var end = corners.MaxBy(corner => Vector2.Distance(corner, middle));
        // Presses 5% of the way in from the farthest corner of the mesh, since a press on the very
        // tip could miss the part.
        var finger = Host.Press(PixelOf(Vector2.Lerp(end, middle, 0.05f))).Hold(2);
        // Read while the finger is still down, because letting go ends the grab.
        var isTaken = friend.Object.Get<Grabbable>()!.IsGrabbed;
        finger.Release();
        return isTaken;
    }
}
