/*
 * Checks how a tree of scene nodes becomes triangles: fill rules, inherited transforms and
 * opacity, clipping, and the limits on bad or excessive input. Scenes are built with the Sketch
 * helpers and drawn through TessellateScene, and results are mostly judged by covered area, which
 * does not depend on how the triangles are cut. Bad numbers cost one shape and a warning, while
 * endless work or unset options end the whole call with an exception.
 */
using System.Threading.Tasks;
using VantoVectorGraphics;
using static Tests.Shapes.Sketch;
using static VantoVectorGraphics.VectorUtils;

namespace Tests.Shapes;

public sealed class SceneTessellationTests : GameTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_rectangle_takes_two_triangles_and_a_circle_follows_its_tolerance(bool promisedConvex)
    {
        Shape box = Filled(Box(3.3f, 7.7f, 100.1f, 50f)), circle = Filled();
        MakeCircleShape(circle, new(300f, 200f), 50f);
        box.IsConvex = circle.IsConvex = promisedConvex;

        var disc = Assert.Single(Draw(Group(circle), Fine with { MaxCordDeviation = 0.5f, MaxTanAngleDeviation = 2f }));

        Assert.Equal(6, Draw(box).Indices.Length);
        // With radius 50 and a chord error of at most 0.5, even sides must number 23 or more: 50 *
        // (1 - cos(pi / 23)) is 0.47, but 22 sides give 0.51.
        Assert.InRange(disc.Vertices.Length, 23, 52);
        Assert.InRange(disc.Area(), Math.PI * 49.5 * 49.5, Math.PI * 50 * 50);
    }

    /// <summary>
    /// Both boxes run the same way round, so the winding inside the inner one is 2: non-zero fills
    /// it, while odd-even leaves out 6 * 6 = 36 of 100.
    /// </summary>
    [Theory]
    [InlineData(FillMode.NonZero, 100)]
    [InlineData(FillMode.OddEven, 64)]
    public void The_fills_rule_decides_on_nested_contours(FillMode mode, double area)
    {
        var shape = Filled(Box(0, 0, 10, 10), Box(2, 2, 6, 6));
        shape.Fill = new GradientFill { Mode = mode };

        Assert.Equal((area, Rgba.White, shape.Fill), Draw(shape) is var drawn ? (drawn.Area(), drawn.Color, drawn.Fill) : default);
    }

    [Fact]
    public void An_open_contour_is_filled_up_to_a_straight_line_between_its_ends() =>
        Assert.Equal(50, Draw(Filled(Line(100, 100, 110, 100, 110, 110))).Area(), 3);

    [Fact]
    public void Transforms_opacities_and_hidden_names_pass_down_the_tree()
    {
        var shape = Stroked(Box(0, 0, 4, 4), new() { HalfThickness = 1f, Fill = new SolidFill { Color = Rgba.Black, Opacity = 0.1f } });
        shape.Fill = new SolidFill { Color = Rgba.Black, Opacity = 0.5f };
        var hidden = new SceneNode { DataName = "Frame_X7E_Hidden", Transform = Matrix2D.Scale(new(2f)), Children = [Group(shape)] };
        var root = new SceneNode { Transform = Matrix2D.Translate(new(3f, 4f)), Children = [hidden, Group(shape)] };

        var drawn = TessellateScene(new() { Root = root }, Fine, new() { [root] = 0.1f, [hidden] = 0.5f });

        // Each shape gives its fill first and then its stroke, and the hidden branch comes first.
        // There the fill has 0.5 * 0.5 = 0.25 and the stroke 1 * 0.5; beside it they have 0.5 and
        // 1. Neither the root's 0.1 nor the stroke paint's 0.1 enters these numbers.
        Assert.Equal([0.25f, 0.5f, 0.5f, 1f], drawn.Select(geometry => geometry.Color.A));
        Assert.Equal([false, false, true, true], drawn.Select(geometry => geometry.IsVisibleMesh));
        Assert.All(drawn, geometry => Assert.True(geometry.IsUsedForBounds));
        // The child's scale applies before the root's move: (1, 1) becomes (2, 2), then (5, 6).
        // The bounds below follow the contours, so the stroke does not widen the 4 * 2 = 8.
        Assert.Equal(new Vector2(5f, 6f), drawn[0].SceneTransform * Vector2.One);
        Assert.Equal(new Rect(3f, 4f, 8f, 8f), SceneNodeBounds(root));
    }

    [Fact]
    public void Nested_clip_areas_cut_their_own_subtree_only_on_every_thread() => Parallel.For(0, 200, shift =>
    {
        // The clipper is scaled along with its node, so its corner (2, 1) lands at (4, 2). Cut by
        // the outer 10 by 10 area, 6 * 8 = 48 is left. The 20 by 20 sibling drawn afterwards must
        // stay whole, and the differing shifts would expose clip areas mixed up between threads.
        var inner = Group(Filled(Box(-50, -50, 100, 100)));
        (inner.Clipper, inner.Transform) = (Group(Filled(Box(2, 1, 50, 50))), Matrix2D.Scale(new(2f)));
        var outer = new SceneNode { Clipper = Group(Filled(Box(0, 0, 10, 10))), Children = [inner] };
        var beside = Group(Filled(Box(0, 0, 20, 20)));

        var drawn = Draw(new SceneNode { Transform = Matrix2D.Translate(new(shift, 0f)), Children = [outer, beside] });

        AssertNear(new(shift + 4f, 2f), drawn[0].SceneTransform * drawn[0].UnclippedBounds.Min);
        Assert.Equal([48, 400], drawn.Select(geometry => Math.Round(geometry.Area())));
    });

    [Fact]
    public void What_covers_nothing_gives_no_geometry() => Assert.Empty(Draw(Group(
        Filled(Line(0, 0, 5, 5)),
        new Shape { Contours = [Box(0, 0, 5, 5)], Fill = new PatternFill() },
        Stroked(Box(0, 0, 5, 5), new() { HalfThickness = Epsilon }))));

    [Theory]
    [InlineData(float.NaN)]
    [InlineData(float.PositiveInfinity)]
    [InlineData(-1e30f)]
    public void A_shape_with_a_number_out_of_range_is_skipped_with_a_warning(float number)
    {
        SceneNode moved = Group(Filled(Box(0, 0, 1, 1))), clipped = Group(Filled(Box(0, 0, 1, 1)));
        moved.Transform = Matrix2D.Translate(new(number));
        clipped.Clipper = moved;
        var root = Group(Filled(Line(0, 0, number, 0, 5, 5)), Stroked(Line(0, 0, 0, number), new() { HalfThickness = 1f }));
        root.Children = [moved, clipped, Group(Filled(Box(0, 0, 2, 2)))];

        Assert.Equal(4, Assert.Single(Draw(root)).Area());
        // The four failures are the filled line, the stroked line, the moved node, and the good
        // box whose clipper is that same moved node. The 2 by 2 box after them is still drawn.
        Assert.Equal(Enumerable.Repeat("Shape tessellation failed, skipping...", 4), TakeWarnings());
    }

    [Theory]
    [InlineData("dense dashes")]
    [InlineData("tiny steps")]
    [InlineData("tiny samples")]
    [InlineData("giant scribble")]
    [InlineData("giant stroke")]
    [InlineData("stacked copies")]
    [InlineData("endless tree")]
    [InlineData("endless clip")]
    public void Endless_work_ends_in_an_error(string kind)
    {
        var dice = new Random(1);
        var scribble = Line([.. Enumerable.Range(0, 20_000).Select(_ => dice.NextSingle() * 100f)]);
        var loop = Group();
        // The node contains itself twice, so the tree doubles at each level without end.
        loop.Children = [loop, loop];
        var (root, options) = kind switch
        {
            "dense dashes" => (Group(Stroked(Box(0, 0, 99, 99), new() { HalfThickness = 1f, Pattern = [1e-6f, 1e-6f] })), Fine),
            "tiny steps" => (Group(Filled(Box(0, 0, 99, 99))), Fine with { StepDistance = 1e-6f }),
            "tiny samples" => (Group(Filled(scribble)), Fine with { SamplingStepSize = 0f }),
            "giant scribble" => (Group(Filled(scribble)), Fine),
            "giant stroke" => (Group(Stroked(scribble, new() { HalfThickness = 9f }, corners: PathCorner.Round)), Fine),
            "stacked copies" => (Group(Filled([.. Enumerable.Repeat(Box(0, 0, 9, 9), 5000)])), Fine),
            "endless tree" => (loop, Fine),
            _ => (new SceneNode { Clipper = loop }, Fine),
        };

        Assert.Throws<InvalidOperationException>(() => Draw(root, options));
        // A failed call must leave nothing behind that disturbs the next one.
        Assert.Equal(4, Draw(Filled(Box(0, 0, 2, 2))).Area());
    }

    /// <summary>
    /// Only StepDistance is set here. At 0 it is refused before the sampling step is looked at; at
    /// 1 the check gets as far as the sampling step.
    /// </summary>
    [Theory]
    [InlineData(0f, "stepDistance too small")]
    [InlineData(1f, "samplingStepSize too small")]
    public void Options_that_were_never_set_are_refused(float stepDistance, string message)
    {
        var error = Assert.Throws<ArgumentException>(() => Draw(Group(Filled(Box(0, 0, 1, 1))), new() { StepDistance = stepDistance }));

        Assert.Equal(message, error.Message);
    }

    [Fact]
    public void Tracing_puts_a_point_at_every_corner_step_and_dash_end()
    {
        var square = Box(0, 0, 10, 10);

        Assert.Equal([new(0, 10), new(0, 0), new(10, 0), new(10, 10)], TraceShape(square, null, Fine));
        // Steps are counted around the whole outline and not afresh on each side: 40 / 6.1 allows
        // 6 points besides the 4 corners, where counting by side would give only 4.
        Assert.Equal(4 + 6, TraceShape(square, null, Fine with { StepDistance = 6.1f }).Length);
        AssertNear(new(0f, 7f), TraceShape(square, new() { Pattern = [3f, 100f] }, Fine)[1]);
    }

    [Fact]
    public void A_geometry_of_triangles_keeps_their_outline_and_loses_what_is_covered_twice()
    {
        Vector2[] points = [new(0, 0), new(4, 0), new(4, 4), new(0, 4), new(2, 1), new(3, 1), new(3, 2)];

        Assert.Equal(4, Assert.Single(new Geometry(points, [0, 1, 2, 0, 3, 2]).PolygonList ?? []).Count);
        // The small triangle of area 0.5 lies wholly inside the first one, and that doubly covered
        // part is taken out: 16 - 0.5 = 15.5.
        Assert.Equal(15.5, new Geometry(points, [0, 1, 2, 0, 3, 2, 4, 5, 6]).Area());
        Assert.False(new Geometry(points, [0, 1, 1]).IsValid);
    }
}
