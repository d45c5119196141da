/*
 * Checks how component searches walk the object tree: down from an object, up through its parents,
 * and with a reference that is kept between calls. Marked builds the trees and hangs a Mark on
 * each object it makes, which is found by its own type or through IRole. Two of the tests change
 * the tree between searches, because a remembered hit or miss must then give way.
 */
namespace Tests.Objects;

public sealed class SearchTests : GameTest
{
    private interface IRole;

    [Theory]
    [InlineData(false, "toy arm hand leg")]
    [InlineData(true, "toy arm hand hidden below leg")]
    public void A_pooled_toy_finds_its_own_parts_depth_first(bool includeInactive, string expected)
    {
        // The pool above is inactive, yet toy is found without includeInactive: activity counts
        // from the searched object down. Below drops out together with its inactive parent, while
        // leg stays although its Mark is disabled.
        var pool = new SceneObject("pool");
        pool.SetActive(false);
        var toy = Marked("toy", pool);
        Marked("hand", Marked("arm", toy));
        var hidden = Marked("hidden", toy);
        Marked("below", hidden);
        hidden.SetActive(false);
        Marked("leg", toy).Get<Mark>()!.Enabled = false;

        var found = toy.GetAllInChildren<IRole>(includeInactive);

        Assert.Equal(expected, string.Join(' ', found.Select(role => ((Mark)role).Object.Name)));
    }

    [Theory]
    [InlineData("added")]
    [InlineData("moved in")]
    [InlineData("switched on")]
    [InlineData("cloned in")]
    public void A_fruitless_search_is_tried_again_once_the_tree_has_changed(string change)
    {
        var top = new SceneObject("top");
        var middle = new SceneObject("middle", top.Transform);
        var hidden = Marked("hidden", middle);
        hidden.SetActive(false);
        var outside = Marked("outside", null);
        // Hidden has a Mark but is inactive, so this search misses and leaves a failure that the
        // second one must not repeat.
        Assert.Null(top.GetInChildren<Mark>());

        switch (change)
        {
            case "added": middle.Add<Mark>(); break;
            case "moved in": outside.Transform.SetParent(middle.Transform); break;
            case "switched on": hidden.SetActive(true); break;
            default: outside.Clone(middle.Transform); break;
        }

        Assert.NotNull(top.GetInChildren<Mark>());
    }

    [Fact]
    public void A_cached_collaborator_is_sought_again_when_it_is_destroyed()
    {
        var far = Marked("far", null);
        var near = Marked("near", far);
        var asker = new SceneObject("asker").Add<Plain>();
        IRole? kept = null;
        Assert.Null(asker.CachedInParents(ref kept));

        asker.Transform.SetParent(near.Transform);
        Assert.Same(near.Get<Mark>(), asker.CachedInParents(ref kept));

        // The component goes but its object stays in the chain, so the climb passes near and ends
        // at far.
        near.Get<Mark>().DestroyNow();
        Assert.Same(far.Get<Mark>(), asker.CachedInParents(ref kept));
    }

    private static SceneObject Marked(string name, SceneObject? parent) => new SceneObject(name, parent?.Transform).Add<Mark>().Object;

    private sealed class Mark : Component, IRole;

    private sealed class Plain : Component;
}
