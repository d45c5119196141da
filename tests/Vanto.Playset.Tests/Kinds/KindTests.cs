/*
 * Checks which kind, a one-letter string, the piece providers hand out on each read. A test builds
 * its source with Stock.List, alone or wrapped in a list, switching or mapped provider, and pulls
 * from it through Draw, which joins the results into one string. An expected value such as "aca"
 * therefore shows order, repeats and omissions at once. Providers keep their position between
 * reads, so the number and order of reads matter. Those that look at supply need Stock.Of to run
 * before the first read.
 */
using VantoPlayset.Pieces;
using VantoSignalFlow;

namespace Tests.Kinds;

public sealed class KindTests : GameTest
{
    private readonly SceneObject m_Fixture;

    public KindTests() => m_Fixture = new("fixture");

    [Theory]
    [InlineData("a b c", false, "abcab")]
    [InlineData("a b c", true, "abcab")]
    [InlineData("a b", true, "ababa")]
    [InlineData("a", true, "aaaaa")]
    [InlineData("", false, "")]
    [InlineData("", true, "")]
    public void A_short_list_goes_round_in_its_order(string kinds, bool atRandom, string drawn)
    {
        var list = Stock.List(kinds);

        // With three kinds, a random draw that may neither repeat nor step back has one choice
        // left, the next kind, so both modes give "abcab". An empty list yields nothing instead of
        // failing.
        Assert.Equal(drawn, Draw(5, atRandom ? list.GetRandom : list.GetNext));
    }

    [Fact]
    public void A_random_draw_neither_repeats_nor_steps_back()
    {
        var list = Stock.List("a b c d e");

        var drawn = Draw(200, list.GetRandom);

        // Each gap is counted forwards round the five letters: e to b is (98 - 101 + 5) % 5 = 2. A
        // gap of 0 would be a repeat and 4 a step back. The exact match also demands that 1, 2 and
        // 3 all occur within the 200 draws.
        Assert.Equal([1, 2, 3], drawn.Zip(drawn.Skip(1), (from, to) => (to - from + 5) % 5).Distinct().Order());
    }

    [Fact]
    public void A_list_can_start_anywhere_be_shuffled_and_be_read_from_its_end()
    {
        var list = Stock.List("a b c d e f g");
        Assert.Equal("g", list.GetSKUAt(-1));

        list.Shuffle();

        Assert.NotEqual("abcdefg", string.Concat(list.GetAll()));
        // Sorting restores the full alphabet only if the shuffle neither lost nor doubled a kind.
        Assert.Equal("abcdefg", string.Concat(list.GetAll().Order()));
        Assert.Equal(3, Draw(40, () => Stock.List("a b c", startsAnywhere: true).GetNext()).Distinct().Count());
    }

    [Theory]
    [InlineData("b", true, "bbb")]
    [InlineData("a c", true, "aca")]
    [InlineData("b", false, "abc")]
    [InlineData("", true, "abc")]
    public void A_list_provider_passes_over_what_is_out_of_stock_and_signals_each_draw(string inStock, bool requiresSupply, string drawn)
    {
        Stock.Of((2, inStock));
        var provider = Provider("a b c");
        provider.IsInventorySupplyRequired = requiresSupply;
        var signals = 0;
        provider.Signal += () => signals++;

        // Tuple items are evaluated from left to right, so the three draws are done before signals
        // is read. With nothing in stock the list falls back to its plain order, hence "abc" for
        // the empty case.
        Assert.Equal((drawn, 3), (Draw(3, () => provider.Value), signals));
    }

    [Fact]
    public void A_switching_provider_moves_on_when_signalled_or_out_of_stock()
    {
        Stock.Of((2, "a c"));
        var flip = m_Fixture.Author<SignalOnEnable>(it => it.Enabled = false);
        // The flip switch and the null are no sources of kinds and take up no index: c is fifth in
        // the array but has index 2.
        var switcher = m_Fixture.Author<SwitchingSKUProvider>(it =>
            (it.m_SKUProviders, it.m_SignalProvider) = ([Provider("a"), flip, Provider("b"), null, Provider("c")], flip));
        Assert.Equal("aa", Draw(2, () => switcher.Value));

        flip.Enabled = true;
        // The signal moves the switcher off a, and b is passed over because only a and c are in
        // stock.
        Assert.Equal(("c", 2), (switcher.Value, switcher.ActiveIndex));

        // Index 3 lies past the last usable provider and wraps round to a.
        switcher.ActiveIndex++;
        Assert.Equal("a", switcher.Value);
    }

    [Theory]
    [InlineData("dough", true, "bb")]
    [InlineData("apple", true, "jkj")]
    [InlineData("pear", false, "jxk")]
    [InlineData("sock", true, "")]
    [InlineData("sock", false, "xx")]
    [InlineData("stone", false, "")]
    public void A_mapped_provider_offers_what_a_kind_turns_into(string input, bool requiresSupply, string drawn)
    {
        Stock.Of((2, "b j k"));
        // The second entry for dough is refused with the warning asserted below, so dough keeps
        // turning into b and never into k.
        var map = Stock.Map(m_Fixture, ("dough", "b"), ("apple pear", "j x k"), ("sock", "x"), ("dough", "k"));
        var provider = m_Fixture.Author<MappedSKUProvider>(it =>
        {
            it.SKUProvider = m_Fixture.Author<SerializedPieceSKU>(kind => kind.SKU = input);
            it.SKUMapProvider = m_Fixture.Author<SKUMapProvider>(maps => maps.Assign(map));
            it.IsInvetorySupplyRequired = requiresSupply;
        });

        // An empty expectation still draws once, otherwise nothing would be read. Null joins as an
        // empty string.
        Assert.Equal(drawn, Draw(Math.Max(1, drawn.Length), () => provider.Value));
        Assert.Equal(drawn != "", ((IBoolProvider)provider).Value);
        Assert.StartsWith(" is already mapped", Assert.Single(TakeWarnings()));
    }

    private static string Draw(int times, Func<string?> draw) => string.Concat(Enumerable.Range(0, times).Select(_ => draw()));

    private ListSKUProvider Provider(string kinds) => m_Fixture.Author<ListSKUProvider>(it => it.List = Stock.List(kinds));
}
