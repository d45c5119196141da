/*
 * Tests Layer, which keeps a tree of scene objects in depth order. The constructor builds a root
 * with a, b and c, where b holds b1 and b2. A rank counts the active layers from back to front,
 * parent before children, and each rank lies 0.125 nearer on the negative Z axis. Adding,
 * removing, switching and refreshing must keep ranks, positions, thickness and the
 * OnDepthDidChange calls in step.
 */
using VantoCore.Depth;
using VantoTouch;

namespace Tests.Depth;

public sealed class LayerTests : GameTest
{
    private readonly Layer m_Root, m_A, m_B, m_B1, m_B2, m_C;

    public LayerTests()
    {
        m_Root = Make("root");
        (m_A, m_B, m_C) = (Make("a", m_Root), Make("b", m_Root), Make("c", m_Root));
        (m_B1, m_B2) = (Make("b1", m_B), Make("b2", m_B));
    }

    /// <summary>
    /// Listed from back to front without the root, so Ranks of the untouched tree is 1 to 5.
    /// </summary>
    private Layer[] All => [m_A, m_B, m_B1, m_B2, m_C];

    private IEnumerable<int> Ranks => All.Select(layer => layer.Rank);

    [Fact]
    public void Each_child_gets_a_slot_as_thick_as_its_subtree()
    {
        Assert.Equal([-0.125f, -0.25f, -0.375f, -0.5f, -0.625f], All.Select(layer => layer.Transform.Position.Z));
        // A thickness is 0.125 for the layer and for each one below it: b has three, 0.375, and
        // the root six, 0.75.
        Assert.Equal((0.125f, 0.375f, 0.75f), (m_A.Thickness, m_B.Thickness, m_Root.Thickness));
    }

    /// <summary>
    /// A negative index is taken as the complement that a binary search returns, so -3 means ~(-3)
    /// = 2. One that is too large is cut to the child count, here 3.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(-3, 2)]
    [InlineData(100, 3)]
    public void An_index_may_be_a_search_result_or_too_large(int index, int expected)
    {
        var layer = Make("d");

        m_Root.Insert(index, layer);

        Assert.Equal((expected, expected), (m_Root.IndexOf(layer), layer.Transform.SiblingIndex));
    }

    [Fact]
    public void Only_the_layers_that_moved_are_told_and_they_find_their_new_rank()
    {
        var heard = new List<(string, int)>();
        foreach (var layer in All) layer.OnDepthDidChange += moved => heard.Add((moved.Object.Name, moved.Rank));

        m_B.Insert(1, Make("d"));

        // The new layer takes rank 4 behind b2, which pushes b2 to 5 and c to 6. The others keep
        // their ranks and are not told.
        Assert.Equal([("b2", 5), ("c", 6)], heard.Order());
    }

    [Fact]
    public void A_listener_deep_in_a_branch_is_told_wherever_the_branch_goes()
    {
        var rank = 0;
        m_B2.OnDepthDidChange += moved => rank = moved.Rank;

        m_A.Add(Make("d"));
        Assert.Equal(5, rank);

        m_C.Add(m_B);
        m_A.Add(Make("e"));
        // The order is now root, a, d, e, c, b, b1, b2, so b2 has rank 7. Its listener was added
        // before the branch moved.
        Assert.Equal(7, rank);
    }

    [Fact]
    public void A_removed_layer_stays_in_place_and_its_slot_closes()
    {
        // Not a child of a, so this call changes nothing.
        m_A.Remove(m_B);
        Assert.True(m_Root.Contains(m_B));

        m_Root.Remove(m_B);

        Assert.Equal((null, -0.25f), (m_B.Transform.Parent, m_B.Transform.Position.Z));
        Assert.Equal((1, 2, 0.375f), (m_A.Rank, m_C.Rank, m_Root.Thickness));
    }

    [Fact]
    public void A_layer_that_is_switched_off_gives_up_its_slot_and_gets_the_same_one_back()
    {
        m_B.Object.SetActive(false);
        Assert.Equal(2, m_C.Rank);

        m_B.Object.SetActive(true);
        Assert.Equal([1, 2, 3, 4, 5], Ranks);
    }

    [Fact]
    public void Layers_that_woke_without_registration_are_caught_up_by_a_refresh()
    {
        Layer.IsLayerRegistrationDisabled = true;
        var late = Make("late", m_A);
        var picture = new SceneObject("picture", late.Transform).Transform;
        picture.LocalPosition = new(1f, 2f, 3f);
        Assert.False(m_A.Contains(late));

        Layer.RefreshTree(m_Root);

        Assert.Equal([1, 3, 4, 5, 6], Ranks);
        // The picture is no layer; the refresh flattens its Z to 0 within its layer and keeps X
        // and Y.
        Assert.Equal((2, new Vector3(1f, 2f, 0f)), (late.Rank, picture.LocalPosition));
    }

    [Fact]
    public void Refreshing_a_branch_does_not_make_it_thicker()
    {
        Layer.RefreshTree(m_B);

        Assert.Equal([1, 2, 3, 4, 5], Ranks);
        Assert.Equal(0.75f, m_Root.Thickness);
    }

    [Fact]
    public void A_layer_is_refused_by_its_own_subtree_before_anything_changes()
    {
        Assert.Throws<InvalidOperationException>(() => m_B1.Add(m_B));
        Assert.Equal([1, 2, 3, 4, 5], Ranks);
    }

    [Fact]
    public void After_any_moves_switches_and_clones_the_ranks_count_the_tree_from_back_to_front()
    {
        List<Layer> layers = [m_Root, .. All];
        for (var i = 0; i < 3000; i++)
        {
            // The lower bound of 1 spares the root, which is never moved or switched off, but it
            // can be chosen as a parent.
            var (layer, other) = (layers[Dice.Range(1, layers.Count)], layers[Dice.Range(0, layers.Count)]);
            // Half of the moves stay with the present parent, so that reordering among siblings is
            // tried as often.
            var parent = Dice.Value < 0.5f ? layer.Transform.Parent!.Object.Get<Layer>()! : other;
            // The order of the branches matters: a move needs both layers active, and a parent
            // inside the moved branch is passed over because Insert would refuse it.
            if (i % 10 == 0) layer.Object.SetActive(!layer.Object.ActiveSelf);
            else if (!layer.IsActiveAndEnabled || !parent.IsActiveAndEnabled) layer.Object.SetActive(true);
            else if (i % 11 == 0 && layers.Count < 30) layers.AddRange(layer.Object.Clone(parent.Transform).GetAllInChildren<Layer>());
            else if (!parent.Transform.IsAtOrBelow(layer.Transform)) parent.Insert(Dice.Range(0, parent.ChildCount + 1), layer);

            var inOrder = m_Root.Object.GetAllInChildren<Layer>();
            Assert.Equal(Enumerable.Range(0, inOrder.Count), inOrder.Select(each => each.Rank));
            Assert.All(inOrder, each => Assert.Equal(Enumerable.Range(0, each.ChildCount), each.ChildList.Select(each.IndexOf)));
        }
    }

    [Fact]
    public void Toys_brought_to_the_front_take_the_finger_without_allocating()
    {
        var toys = Enumerable.Range(0, 300).Select(_ => Make("toy", m_A)).ToArray();
        TouchArea? touched = null;
        foreach (var toy in toys)
        {
            toy.Object.Author<TouchArea>(area => area.TouchAnywhere = true);
            toy.Object.Add<LayerRankedTouchPriority>();
            toy.Object.Add<TouchAreaObserver>().TouchDownDelegate = (area, _) => touched = area;
        }

        void Shuffle()
        {
            // Adding a child that is already there moves it to the end, which is the front. The
            // toy 5 goes through another parent and comes back last, so it lies before toy 7 and
            // gets the tap.
            m_A.Add(toys[7]);
            m_C.Add(toys[5]);
            m_A.Add(toys[5]);
            Host.Step();
        }

        // Run once beforehand, so that what is allocated on first use does not count.
        Shuffle();
        Assert.Equal(0, AllocatedBy(Shuffle));

        Host.Tap(Vector2.One);
        Assert.Same(toys[5].Object, touched?.Object);
    }

    /// <summary>
    /// The layer registers with its parent as it is added, unless registration is disabled; without
    /// a parent it is a root of its own.
    /// </summary>
    private static Layer Make(string name, Layer? parent = null) => new SceneObject(name, parent?.Transform).Add<Layer>();
}
