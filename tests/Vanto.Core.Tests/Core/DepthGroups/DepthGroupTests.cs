/*
 * Checks how depth groups place elements along Z and hand them to one another. The helpers build a
 * group at z 10 with a spacing of 0.5 and an element at z 3. An element belongs to one group at a
 * time, so joining a second takes it out of the first.
 */
using VantoUtils;

namespace Tests.Core;

public sealed class DepthGroupTests : GameTest
{
    [Theory]
    [InlineData(false, new[] { 9.5f, 9f, 8.5f })]
    [InlineData(true, new[] { 10f, 9.5f, 9f })]
    public void Adding_an_element_again_brings_it_to_the_front(bool compacts, float[] depths)
    {
        var group = MakeGroup("Shelf");
        group.CompactOnRemove = compacts;
        var (a, b, c) = (MakeElement(), MakeElement(), MakeElement());

        // The second add moves a to the end of the list. Without compacting, b and c keep 9.5 and
        // 9 and a gets 8.5; with it, the gap at 10 closes and a gets 9.
        foreach (var element in new[] { a, b, c, a }) group.AddElement(element);

        Assert.Equal([b, c, a], group.Elements);
        Assert.Equal(depths, group.Elements.Select(group.GetElementDepth));
        Assert.Null(a.Transform.Parent);
    }

    [Fact]
    public void An_element_leaves_its_container_before_another_group_takes_it()
    {
        var (box, shelf, toy, heard) = (MakeGroup("Box"), MakeGroup("Shelf"), MakeElement(), new List<string>());
        box.IsElementContainer = true;
        foreach (var group in new[] { box, shelf })
        {
            group.OnSetElementDepth += (source, element) => heard.Add($"{source.Object} placed {element.Transform}");
            group.OnAddElement += (source, element) => heard.Add($"{source.Object} added {element.Transform}");
            group.OnRemoveElement += (source, element) => heard.Add($"{source.Object} removed {element.Transform}");
        }

        box.AddElement(toy);
        shelf.AddElement(toy);
        // The shelf holds the toy by now, so this call must raise no event: the expected list has
        // a single removal by the box.
        box.RemoveElement(toy);

        Assert.Equal(["Box placed Toy", "Box added Box/Toy", "Box removed Toy", "Shelf placed Toy", "Shelf added Toy"], heard);
        Assert.Equal((shelf, new Vector3(1f, 2f, 10f)), (toy.DepthGroup, toy.Transform.Position));
    }

    private static DepthGroup MakeGroup(string name) =>
        new SceneObject(name) { Transform = { Position = new(5f, 5f, 10f) } }.Author<DepthGroup>(group => group.Spacing = 0.5f);

    private static DepthGroupElement MakeElement() =>
        new SceneObject("Toy") { Transform = { Position = new(1f, 2f, 3f) } }.Add<DepthGroupElement>();
}
