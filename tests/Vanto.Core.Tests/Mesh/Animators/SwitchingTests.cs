/*
 * Checks the two ways of choosing among several animators beneath one object. A multiplexer finds
 * them by a key made from their path, shows the chosen one and hides the rest, while a pool hands
 * them out in a varying order. The tests hang child animators under m_Top, add the component under
 * test, and read its choice back through its properties, the Shown names and the shared Heard
 * record.
 */
using VantoMesh;

namespace Tests.Animators;

public sealed class SwitchingTests : AnimatorTest
{
    private readonly SceneObject m_Top = new("Top");

    [Fact]
    public void Animators_are_keyed_by_their_paths_except_on_the_own_object_the_last_layer_and_a_taken_path()
    {
        var poses = new SceneObject("Poses", m_Top.Transform);
        poses.SetActive(false);
        Animator(Book(), on: m_Top);
        var idle = Child("Idle", poses);
        Child("Intro");
        Child("Intro");
        Child("Far").Object.RenderLayer = 31;

        var multiplexer = m_Top.Author<MeshAnimatorMultiplexer>();

        // An inactive parent doesn't keep Idle out. The second Intro loses to the first and causes
        // the one warning.
        Assert.Equal(["Poses.Idle", "Intro"], multiplexer.Keys);
        Assert.Same(idle, multiplexer.GetAnimator("Poses.Idle"));
        Assert.Contains("\"Intro\"", Assert.Single(TakeWarnings()));
    }

    [Fact]
    public void Playing_one_hides_and_stops_the_others_and_a_stranger_counts_as_none()
    {
        var (intro, loop) = (Child("Intro"), Child("Loop"));
        var multiplexer = m_Top.Author<MeshAnimatorMultiplexer>(multiplexer => multiplexer.m_Animator = intro);
        Assert.Equal("Intro", Shown());
        intro.Play();

        multiplexer.Play(loop, 4);
        Host.Step(6);
        // The old animator stops before the new one jumps to 4 and plays; six steps then bring
        // frame 5.
        Assert.Equal(("Loop", "play stop 4 play 5", loop), (Shown(), Heard, multiplexer.Animator));

        multiplexer.Play(Animator(Book()));
        Assert.Equal(("", false, null), (Shown(), loop.IsPlaying, multiplexer.Animator));
    }

    [Fact]
    public void The_choice_is_dropped_when_its_layer_leaves_the_mask()
    {
        var intro = Child("Intro");
        var multiplexer = m_Top.Author<MeshAnimatorMultiplexer>(multiplexer => multiplexer.m_Animator = intro);

        // Clears the bit of layer 0, where the child lies by default.
        multiplexer.LayerMask = ~1;

        Assert.Null(multiplexer.Animator);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(5)]
    public void A_pool_deals_all_once_and_then_never_repeats_one_if_it_has_a_choice(int size)
    {
        var pool = m_Top.Add<MeshAnimatorPool>();
        Assert.Null(pool.NextAnimator);
        pool.AllAnimators = [.. Enumerable.Range(0, size).Select(i => Child($"{i}"))];

        var dealt = Enumerable.Range(0, 100).Select(_ => Assert.IsType<MeshAnimator>(pool.NextAnimator)).ToList();

        // The first round has no duplicates. After it, equal neighbours are allowed for a pool of
        // one, which has nothing else to deal.
        Assert.Equal(size, dealt.Take(size).Distinct().Count());
        Assert.Equal(size == 1, dealt.Zip(dealt.Skip(1)).Any(pair => pair.First == pair.Second));
    }

    private MeshAnimator Child(string name, SceneObject? parent = null) => Animator(Book(), on: new(name, (parent ?? m_Top).Transform));

    /// <summary>
    /// Hidden animators drop out of this search, so the names tell which one is visible.
    /// </summary>
    private string Shown() => string.Join(' ', m_Top.GetAllInChildren<MeshAnimator>().Select(animator => animator.Object.Name));
}
