/*
 * Tests RandomArrayIndex, a bag that hands out the indices below its count in shuffled cycles.
 * Indices holds the order of the cycle and CurrentIndex the place of the next one to hand out, so
 * what lies before it is used. Tests that need a known order start from an empty bag and set both,
 * then compare the JSON or what Advance returns.
 */
using VantoUtils;
using static VantoUtils.RandomArrayIndex.ResizeExtrasMode;

namespace Tests.Core;

public sealed class RandomArrayIndexTests : GameTest
{
    /// <summary>
    /// The second check also spans the seams between cycles. With two indices this forces a strict
    /// alternation.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(5)]
    public void Each_cycle_holds_every_index_and_none_comes_twice_in_a_row(int count)
    {
        var bag = new RandomArrayIndex(count);

        var drawn = Draw(bag, count * 100);

        Assert.All(drawn.Chunk(count), cycle => Assert.Equal(Enumerable.Range(0, count), cycle.Order()));
        Assert.DoesNotContain(drawn.Zip(drawn.Skip(1)), pair => pair.First == pair.Second);
    }

    /// <summary>
    /// Valid first occurrences keep their places, and the missing indices fill the others in
    /// ascending order: in [3,1,1,-2] the second 1 becomes 0 and -2 becomes 2. The place is
    /// clamped, 7 to 3 and -4 to 0. An empty list gives -1, but a value that is no list gives 0.
    /// </summary>
    [Theory]
    [InlineData("""{"current":7,"indices":[3,1,1,-2]}""", """{"current":3,"indices":[3,1,0,2]}""")]
    [InlineData("""{"current":-4,"indices":[9,0]}""", """{"current":0,"indices":[1,0]}""")]
    [InlineData("""{"current":0,"indices":[]}""", """{"current":-1,"indices":[]}""")]
    [InlineData("""{"current":5,"indices":"none"}""", """{"current":0,"indices":[]}""")]
    public void A_stored_bag_is_repaired(string stored, string repaired) =>
        Assert.Equal(repaired, RandomArrayIndex.FromJson(stored).ToJsonString());

    /// <summary>
    /// The place follows its index: at place 2 stands 0, which is at place 1 once 3 and 2 are gone.
    /// If nothing is left from the place on, it returns to 0. Used extras go in front, so place 1
    /// becomes 3.
    /// </summary>
    [Theory]
    [InlineData(0, 2, """{"current":0,"indices":[1,0]}""")]
    [InlineData(2, 2, """{"current":1,"indices":[1,0]}""")]
    [InlineData(3, 2, """{"current":0,"indices":[1,0]}""")]
    [InlineData(2, -1, """{"current":0,"indices":[]}""")]
    [InlineData(1, 6, """{"current":3,"indices":[5,4,3,1,0,2]}""")]
    public void Resizing_keeps_the_place_in_the_cycle(int place, int count, string resized)
    {
        var bag = new RandomArrayIndex(0) { Indices = [3, 1, 0, 2], CurrentIndex = place };

        bag.Resize(count, Used);

        Assert.Equal(resized, bag.ToJsonString());
    }

    [Fact]
    public void Indices_added_as_unused_still_come_in_this_cycle()
    {
        var bag = new RandomArrayIndex(0) { Indices = [1, 2, 0], CurrentIndex = 2 };

        bag.Resize(6, Unused);

        Assert.Equal(0, bag.Advance());
        Assert.Equal([3, 4, 5], Draw(bag, 3).Order());
    }

    [Theory]
    [InlineData(Used)]
    [InlineData(Unused)]
    [InlineData(RandomArrayIndex.ResizeExtrasMode.Random)]
    public void A_bag_that_was_empty_hands_out_everything_once_it_has_grown(RandomArrayIndex.ResizeExtrasMode mode) =>
        Assert.All([new(0), RandomArrayIndex.FromJson("""{"indices":[]}""")], (RandomArrayIndex bag) =>
        {
            bag.Resize(3, mode);

            Assert.Equal([0, 1, 2], Draw(bag, 3).Order());
        });

    /// <summary>
    /// Drawn into an array at once, so reading the result repeatedly does not advance the bag.
    /// </summary>
    private static int[] Draw(RandomArrayIndex bag, int times) => [.. Enumerable.Range(0, times).Select(_ => bag.Advance())];
}
