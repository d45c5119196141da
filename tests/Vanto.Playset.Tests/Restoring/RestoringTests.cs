/*
 * Checks that a scene's objects get back their saved state. Each test sets something up, calls
 * SaveState on the shared restorer, disturbs or destroys what was saved, calls RestoreState and
 * compares. Records find their objects by identifier and kind, so an object rebuilt with the same
 * identifier can take over an old record. Some state arrives only in a later frame, which is why
 * certain tests step the host before they look.
 */
using VantoPlayset.Pieces;
using VantoPlayset.Scene.Restoring;
using VantoPlayset.Sockets;
using VantoPlayset.Time;
using VantoPlayset.Toggles;

namespace Tests.Restoring;

public sealed class RestoringTests : ToyBoxTest
{
    private readonly PlaysetSceneRestorer m_Restorer;

    public RestoringTests() => m_Restorer = Box.Root.Author<PlaysetSceneRestorer>(it => it.SocketBlockerMap = Box.Blockers);

    /// <summary>
    /// Leaving out a piece closes the gap: without b, c comes back directly on a. Excluding all
    /// three leaves the shelf empty.
    /// </summary>
    [Theory]
    [InlineData("", "a b c")]
    [InlineData("b", "a c")]
    [InlineData("a", "b c")]
    [InlineData("abc", "")]
    public void A_stack_comes_back_in_its_order_without_the_excluded_pieces(string excluded, string restored)
    {
        var manager = Stock.In(Box, (1, "a"), (1, "b"), (1, "c"));
        var shelf = Box.Shelf(2f, 0f);
        shelf.Object.Add<RestorableRootSocket>();
        shelf.Give("a").Socket.Give("b").Socket.Give("c");
        RestorableRootSocket.GlobalExcludeFromSaveCheck.Add(piece => excluded.Contains(piece.SKU));

        m_Restorer.SaveState();
        PieceUtil.Stash(shelf.GetFirstContent() as IPiece);
        m_Restorer.RestoreState();
        // Restoring twice must not double anything. The number of active pieces has to equal what
        // is on the shelf, and no warning may appear.
        m_Restorer.RestoreState();

        Assert.Equal(restored, shelf.Kinds());
        Assert.Equal(shelf.NestedChildCount, manager.ActivePieces.Count);
        Assert.Empty(TakeWarnings());
    }

    /// <summary>
    /// Two bodies share number 7, and only the first gets its record back; the second stays at (5,
    /// 5), with a single warning. The record of the destroyed 8 is passed over silently. Number 9
    /// now belongs to a pan controller, and a body's record must not reach it, so the pan stays at
    /// 4.
    /// </summary>
    [Fact]
    public void Records_go_to_the_first_object_of_their_number_and_kind()
    {
        var (first, second, gone, reused) = (Body(7), Body(7), Body(8), Body(9));
        (first.Moveable!.Position, first.Moveable.Velocity) = (new(1f, 2f), new(0.1f, 0f));
        m_Restorer.SaveState();
        gone.Object.DestroyNow();
        // Destroys only the component, not its object, to free the number for another kind.
        reused.DestroyNow();
        Box.Root.Author<RestorablePanController>(it => (it.Identifier, it.m_PanController) = (9, Box.Pan));
        Box.Projector.ParallaxPosition = new(4f, 0f);
        first.Moveable.Velocity = default;
        first.Moveable.Position = second.Moveable!.Position = new(5f, 5f);

        m_Restorer.RestoreState();

        Assert.Equal((new(1f, 2f), new(0.1f, 0f)), (first.Moveable.Position, first.Moveable.Velocity));
        Assert.Equal((new(5f, 5f), 4f), (second.Moveable.Position, Box.Projector.ParallaxPosition.X));
        Assert.Equal(["Cannot add body 7 to lookup - an object with its ID is already present!"], TakeWarnings().Select(FirstLine));

        static string FirstLine(string text) => text.Split('\n')[0];
    }

    /// <summary>
    /// Broken throws while it is restored. The exception must not escape RestoreState, and the
    /// night, the blockers and the restorer's own state have to come out as if nothing had
    /// happened, with one error logged.
    /// </summary>
    [Fact]
    public void An_object_that_fails_keeps_neither_the_night_nor_the_blockers_nor_the_scene_from_coming_back()
    {
        var broken = Box.Root.Author<Broken>(it => it.Blockers = Box.Blockers);
        var time = Box.Root.Add<TimeStateManager>();
        Box.Root.Author<RestorableTimeState>(it => (it.Identifier, it.TimeStateManager) = (1, time));
        time.SetTime(TimeState.Night);
        m_Restorer.SaveState();
        time.SetTime(TimeState.Day);

        m_Restorer.RestoreState();
        // The time of day does not change within RestoreState itself; it takes one more frame.
        Assert.Equal(TimeState.Day, time.TimeState);
        Host.Step();

        Assert.Equal(TimeState.Night, time.TimeState);
        Assert.True(broken.SawBlockersOff);
        Assert.False(Box.Blockers.IsDisabled || m_Restorer.HasStateToRestore);
        Assert.Single(TakeErrors());
    }

    /// <summary>
    /// With 0 frames the record reaches a toggle that has not yet run, and its first frame must not
    /// then overwrite the restored choice.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_toggle_shows_again_what_it_showed_whether_or_not_its_first_frame_is_over(int frames)
    {
        var left = Looks();
        left.ActiveIndex = 2;
        m_Restorer.SaveState();
        left.Object.DestroyNow();
        var toggle = Looks();

        Host.Step(frames);
        m_Restorer.RestoreState();
        Host.Step();

        Assert.Equal([false, false, true], toggle.Transform.Children.ToArray().Select(look => look.Object.ActiveSelf));
    }

    /// <summary>
    /// Makes the three looks before the toggle, so that it has children to switch between from the
    /// start. Toggles made here get the same default identifier, which lets the second take the
    /// first one's record.
    /// </summary>
    private Toggle Looks()
    {
        var item = Make.Place("toggle", default, Box.Root.Transform);
        for (var look = 0; look < 3; look++) Make.Place("look", default, item.Transform);
        item.Add<RestorableToggle>();
        return item.Add<Toggle>();
    }

    private RestorableVehicle Body(int identifier) => Make.Body($"body {identifier}", Box.Root.Transform).Object
        .Author<RestorableVehicle>(it => (it.Identifier, it.m_Moveable) = (identifier, it.Get<VantoPlayset.Core.Moveable>()));

    private sealed class Broken : RestorableObject
    {
        public SocketBlockerMap? Blockers { get; set; }

        public bool SawBlockersOff { get; private set; }

        /// <summary>
        /// Returns a value rather than null, so that there is a record to restore.
        /// </summary>
        public override object SaveState() => 0;

        public override void RestoreState(object? savedData)
        {
            // Notes whether the blockers are off during the restore, before the throw ends the
            // method.
            SawBlockersOff = Blockers!.IsDisabled;
            throw new InvalidOperationException("Broken");
        }
    }
}
