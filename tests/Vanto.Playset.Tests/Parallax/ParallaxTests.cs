/*
 * Checks how scenery at different depths shifts when the projector pans, and how that survives a
 * change of parent or carries over to an anchored body. Each test builds its nodes under the box's
 * content, sets the projector's ParallaxPosition and reads the resulting positions.
 */
using VantoPlayset.Core.Parallax;
using VantoPlayset.Parallax;

namespace Tests.Parallax;

public sealed class ParallaxTests : ToyBoxTest
{
    /// <summary>
    /// The shares fit 10 / (10 + depth): depth 10 gives 0.5, so a pan of 8 moves the node from 3 to
    /// -1. A negative depth lies nearer and moves more than the pan.
    /// </summary>
    [Theory]
    [InlineData(0f, 1f)]
    [InlineData(10f, 0.5f)]
    [InlineData(90f, 0.1f)]
    [InlineData(-2f, 1.25f)]
    public void A_node_follows_the_pan_by_its_depth(float depth, float share)
    {
        var node = Node(new(3f, 2f), depth);

        Box.Projector.ParallaxPosition = new(8f, 0f);

        Assert.Equal(3f - 8f * share, node.Position.X, 0.0001f);
        Assert.Equal(2f, node.Position.Y, 0.0001f);
    }

    [Fact]
    public void A_node_given_another_parent_keeps_its_place_and_depth()
    {
        var (cloud, hill) = (Node(new(3f, 2f), 30f), Node(new(-1f, 0f), 10f));
        hill.Transform.LocalScale = new(2f);

        cloud.Transform.SetParent(hill.Transform);
        Assert.False(cloud.IsDirty);
        Box.Projector.ParallaxPosition = new(8f, 0f);

        // The local depth is measured in the parent's scale: (30 - 10) / 2 = 10. The overall depth
        // is still 30, a share of 0.25, so the cloud goes from 3 to 1.
        Assert.Equal(10f, cloud.LocalParallaxDepth);
        Assert.Equal(1f, cloud.Position.X, 0.0001f);
    }

    [Fact]
    public void An_anchored_body_keeps_its_offset_and_feels_a_share_of_the_move()
    {
        var (hill, kite) = (Node(new(3f, 2f), 10f), Make.Body("kite"));
        kite.Object.Author<ParallaxAnchor>(anchor => (anchor.Dock, anchor.m_MotionScale) = (hill, 0.25f));

        Box.Projector.ParallaxPosition = new(8f, 0f);

        // The hill moves by -4 and takes the kite along in full, while the kite's velocity gets
        // only a quarter of that, -1.
        Assert.Equal((new Vector2(-4f, 0f), new Vector2(-1f, 0f)), (kite.Position, kite.Velocity));
    }

    private ParallaxTransform Node(Vector2 position, float depth)
    {
        var node = Make.Place("node", position, Box.Content.Transform).Author<ParallaxTransform>(n => n.ParallaxDepth = depth);
        node.RefreshParallaxPosition();
        return node;
    }
}
