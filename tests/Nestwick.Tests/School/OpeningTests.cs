/*
 * Checks the school as it looks on opening: how the view glides to a staging, who greets it, how
 * the pieces are stacked, and whether they can be touched and seen. The tests step Host frame by
 * frame and lean on inherited helpers such as LookAt, PixelOf and FingerRoom. Piece positions are
 * relative to the view, so ViewX has to be added before places from before and after a glide are
 * compared. The picture tests switch renderers off and then judge single pixels.
 */
using Nestwick.Studio;
using VantoCore.Depth;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs.Behaviours;
using VantoTouch;

namespace Tests.School;

public sealed class OpeningTests : SchoolTest
{
    [Theory]
    [InlineData("tower")]
    [InlineData("band")]
    [InlineData("birthday")]
    public void A_staging_glides_to_its_room_while_nothing_else_moves_or_appears(string name)
    {
        var staging = Stagings.Stagings.Single(staging => staging.Object.Name == name);
        Host.Step(60);
        // The places are stored without ViewX, so the comparison at the end holds only when the
        // view starts at 0.
        var homes = Pieces.ToDictionary(piece => piece, piece => (piece.Socketable!.Socket, Place: piece.Transform.XY));

        Stagings.PresentStaging(staging);
        for (var frame = 0; frame < 240; frame++)
        {
            var before = ViewX;
            Host.Step();
            // The view may only move right, and by at most 0.15 a frame, which limits 240 frames
            // to 36 units. A sudden jump to the room would fail here.
            Assert.InRange(ViewX - before, -0.001f, 0.15f);
        }

        Assert.Equal(staging.ProjectorPosition.X, ViewX, 0.1f);
        // Equal counts alone would miss one piece replacing another, but homes[piece] below throws
        // for a piece that was not there before.
        Assert.Equal(homes.Count, Pieces.Count);
        Assert.All(Pieces, piece =>
        {
            Assert.Same(homes[piece].Socket, piece.Socketable!.Socket);

            // What a character wears or holds rises and falls with its breath.
            var slack = piece.Transform.Parent!.Object.GetInParents<Nestwick.CastMark>() is null ? 0.002f : 0.25f;
            Assert.Equal(0f, Vector2.Distance(homes[piece].Place, piece.Transform.XY + new Vector2(ViewX, 0f)), slack);
        });
        Assert.Empty(TakeWarnings());
    }

    [Theory]
    [InlineData("tower")]
    [InlineData("band")]
    [InlineData("birthday")]
    public void Everybody_whom_the_view_glides_to_greets_and_nobody_else(string name)
    {
        var staging = Stagings.Stagings.Single(staging => staging.Object.Name == name);
        // With the view already at the staging, X is the distance from the middle of the picture,
        // so half the view's width separates who is shown from who is not.
        LookAt(staging.ProjectorPosition.X);
        var cast = Pieces.FindAll(piece => piece.Get<Nestwick.CastMark>() is not null);
        var shown = cast.Where(who => MathF.Abs(who.Transform.XY.X) < PanRig.View.X / 2f).Select(who => who.Object.Name).ToHashSet();
        var (start, greeted) = (FrameClock.Time, new HashSet<string>());

        Stagings.PresentStaging(staging);
        // Greeters are gathered over all the frames, because a React that has ended by the last
        // one would otherwise be missed.
        for (var frame = 0; frame < 240; frame++, Host.Step())
        {
            greeted.UnionWith(cast.Select(who => who.GetInChildren<RigBehaviourDriver>()!)
                .Where(mind => mind.TimeBehaviourActivated > start && mind.Behaviour is Component { Object.Name: "React" })
                .Select(mind => mind.GetInParents<Piece>()!.Object.Name));
        }

        Assert.NotEmpty(greeted);
        Assert.Equal(shown, greeted);
    }

    [Fact]
    public void The_tower_stands_as_one_stack_and_the_band_has_its_things()
    {
        Assert.Equal(4, Find("Block1").Socket!.NestedChildCount);
        Assert.True(Find("Ukulele").Transform.IsAtOrBelow(Find("Lissu").Transform));
        Assert.Same(Find("Garro").Socket, Find("HatTop").Socketable!.Socket);
    }

    [Fact]
    public void Every_piece_leaves_room_for_a_small_finger()
    {
        Assert.All(Pieces, piece =>
        {
            LookAt(piece);
            // Each touchable sample stands for a square of Pitch by Pitch pixels. With a Pitch of
            // 8, for example, 25 samples would just reach the required 1600.
            var area = FingerRoom(piece).Count * Pitch * Pitch;
            Assert.True(area >= 40f * 40f, $"Only {area} square pixels of {piece.Object.Name} can be touched.");
        });
    }

    [Fact]
    public void Nothing_on_the_floor_has_the_colour_of_what_lies_under_it()
    {
        var things = Pieces.FindAll(piece => piece.Socketable!.Socket!.Object.Name == "Floor" && piece.GetInChildren<MeshTouchArea>() is not null);
        Assert.True(things.Count > 5);
        Assert.All(things, thing =>
        {
            LookAt(thing);
            var shape = thing.GetInChildren<MeshTouchArea>()!;
            var seen = Host.TakePicture();
            // Only this renderer changes between the two pictures, so a pixel that stays equal
            // shows the same colour with and without the thing.
            shape.Get<MeshRenderer>()!.Enabled = false;
            var behind = Host.TakePicture();

            var middle = PixelOf(thing.Transform.XY);
            // The grid has 70 by 70 points, 3 pixels apart, reaching from -105 to +102 pixels
            // around the middle on both axes.
            var drawn = Enumerable.Range(0, 70 * 70).Select(index => middle + 3f * new Vector2(index % 70 - 35, index / 70 - 35))
                .Where(pixel => pixel.Y > 0f && shape.HitTest(pixel)).ToList();
            var lost = drawn.Count(pixel => seen[(int)pixel.X, (int)pixel.Y].Equals(behind[(int)pixel.X, (int)pixel.Y]));
            // Of 500 drawn points at most 39 may be lost. With no drawn points the comparison is 0
            // < 0, which fails too.
            Assert.True(lost < 0.08f * drawn.Count, $"{lost} of {drawn.Count} points of {thing.Object.Name} cannot be seen.");
        });
    }

    [Fact]
    public void No_seam_or_end_of_the_school_lets_the_sky_show_through_the_ground_or_the_walls()
    {
        Camera.Background = new(1f, 0f, 1f, 1f);
        // The sky and the backdrops would cover the magenta background, so both must be off for a
        // hole to show it.
        Root.GetAllInChildren<MeshRenderer>().Single(renderer => renderer.Object.Name == "far-sky-day").Enabled = false;
        Root.GetAllInChildren<Layer>().Single(layer => layer.Object.Name == "Backdrops").Object.SetActive(false);
        var (from, to) = (Bounds.m_MarginLeft - Bounds.m_BleedLimit, Bounds.m_MarginRight + Bounds.m_BleedLimit);

        for (var view = 0; view <= 16; view++)
        {
            PutViewAt(float.Lerp(from, to, view / 16f));
            var picture = Host.TakePicture();
            // Columns left of the playground's edge are checked over their full height, the others
            // only in the lowest 230 rows. Taking away ViewX makes the edge relative to the
            // current view.
            var indoors = PixelOf(new(MiddleOf("playground") - PanRig.View.X / 2f - 0.3f - ViewX, 0f)).X;
            for (var x = 0; x < picture.Width; x++)
            {
                for (var y = 0; y < (x < indoors ? picture.Height : 230); y++)
                {
                    // A seam thinner than a pixel only tints it; no colour of the school is that light and that poor in green.
                    if (picture[x, y] is var pixel && Math.Min(pixel.R, pixel.B) > 200 && Math.Min(pixel.R, pixel.B) - pixel.G > 25)
                        Assert.Fail($"The sky shows at ({x}, {y}) with the view at {ViewX}: {pixel}.");
                }
            }
        }
    }
}
