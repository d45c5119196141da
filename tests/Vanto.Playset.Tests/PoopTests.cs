/*
 * Covers a toilet that makes a seated piece drop something some time after it has eaten. The
 * constructor stocks three "poop" and three "gem", maps "berry" to "gem", and seats a "bear" with
 * a mouth on the toilet. Tests feed it through Eat, which also steps the frames, and then read the
 * toilet's contents, the stock or the driver's own lists. The driver's delay is 0.5, so 5 or 25
 * frames end before a drop and 70 frames end after it.
 */
using VantoPlayset.Core;
using VantoPlayset.Flooring;
using VantoPlayset.Pieces;
using VantoPlayset.Pooping;
using VantoPlayset.Sockets;
using VantoPlayset.Spots.Splats;

namespace Tests;

public sealed class PoopTests : ToyBoxTest
{
    private readonly PieceManager m_Stock;
    private readonly Socket m_Toilet;
    private readonly PoopDriver m_Driver;
    private readonly Piece m_Sitter;
    private readonly SplatEmitter m_Mouth;

    public PoopTests()
    {
        m_Stock = Stock.In(Box, (3, "poop gem"));
        m_Toilet = Make.Socket("toilet", default, Box.Fixtures);
        Stock.Map(m_Toilet.Object, ("berry", "gem"));
        m_Driver = m_Toilet.Object.Author<PoopDriver>(it =>
        {
            (it.m_Socket, it.m_Dropper, it.m_Floorer) = (m_Toilet, Box.Air.Get<Dropper>(), Box.Air.Get<Floorer>());
            (it.m_PoopingPieceList, it.m_PoopSKU, it.m_Rarity) = (Stock.List("bear"), "poop", 3);
            (it.m_Delay, it.m_Force, it.m_MinAngle, it.m_MaxAngle) = (0.5f, 0.2f, 30f, 30f);
        });
        Box.Root.Add<PoopingEatObserver>();
        m_Sitter = Box.Toy(5f);
        m_Sitter.SKU = "bear";
        m_Mouth = m_Sitter.Object.Add<SplatEmitter>();
        m_Toilet.Attach(m_Sitter);
    }

    private string Heap => string.Join(' ', m_Toilet.Contents.Where(piece => piece != m_Sitter).Select(piece => ((IPiece)piece).SKU));

    /// <summary>
    /// Six buns pay out at the third and sixth. A berry pays at once and counts as a meal too, so
    /// in the third case it is meal three and the buns after it are only four and five. The robot
    /// is not on the pooping list, so even its berry gives nothing.
    /// </summary>
    [Theory]
    [InlineData("bear", "bun bun", "")]
    [InlineData("bear", "bun bun bun bun bun bun", "poop poop")]
    [InlineData("bear", "bun bun berry bun bun", "gem")]
    [InlineData("robot", "berry bun bun bun", "")]
    public void Some_foods_always_give_a_poop_and_the_others_every_third_meal(string kind, string meals, string heap)
    {
        m_Sitter.SKU = kind;

        foreach (var food in meals.Split(' ')) Eat(food, frames: 70);

        Assert.Equal(heap, Heap);
    }

    [Fact]
    public void A_poop_waits_shoots_out_aslant_and_lands_behind_the_sitter()
    {
        Eat("berry", frames: 25);
        Assert.Empty(m_Driver.Poops);
        Host.StepUntil(() => m_Driver.Poops.Count > 0);
        var poop = m_Driver.Poops[0];
        // The angle is fixed at 30 degrees and the force at 0.2, so the sideways part is 0.2 * sin
        // 30 = 0.1. The sign is dropped because either side will do.
        Assert.Equal(0.1f, MathF.Abs(poop.Moveable!.Velocity.X), 1e-4f);

        Host.StepUntil(() => m_Toilet.Contains(poop));

        Assert.Equal(Standing, poop.Moveable.Position.Y, 1e-3f);
        Assert.True(poop.Socketable!.Layer!.Rank < m_Sitter.Socketable!.Layer!.Rank);
    }

    [Fact]
    public void Two_meals_within_the_delay_give_two_poops()
    {
        Eat("berry", frames: 5);
        Eat("berry", frames: 70);

        // The second berry comes while the first is still waiting and must not replace it: both
        // gems drop, which leaves one of three in stock.
        Assert.Equal(("gem gem", 1), (Heap, m_Stock.GetInventorySupply("gem")));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_poop_goes_back_into_stock_if_the_sitter_leaves_or_the_toilet_is_switched_off(bool leaves)
    {
        Eat("berry", frames: 5);

        if (leaves) Box.Air.Attach(m_Sitter);
        else m_Driver.Enabled = false;
        Host.Step(70);

        // The 70 frames outlast the delay, so a drop that was not called off would show. The
        // supply is back at three, but the meal stays counted.
        Assert.Equal(("", 3, 1), (Heap, m_Stock.GetInventorySupply("gem"), m_Driver.PooperEatCounts[m_Sitter]));
    }

    [Fact]
    public void A_meal_off_the_toilet_starts_no_poop_though_the_eater_sits_down_at_once()
    {
        Box.Air.Attach(m_Sitter);
        Eat("berry", frames: 5);

        // Sitting down within the delay must not help: what counts is where the eater was when it
        // ate.
        m_Toilet.Attach(m_Sitter);
        Host.Step(70);

        Assert.Equal("", Heap);
    }

    private void Eat(string kind, int frames)
    {
        var food = Make.Piece("food");
        food.SKU = kind;
        m_Mouth.Eat(food);
        Host.Step(frames);
    }
}
