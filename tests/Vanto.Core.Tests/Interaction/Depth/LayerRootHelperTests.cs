/*
 * Tests how LayerRootHelper builds the layer trees of a scene that SceneNavigator brings in.
 * Registration is off during the navigation, the trees are filled in one go after
 * OnSceneWillTransitionIn, and from then on new layers register themselves again.
 */
using VantoCore.Depth;
using VantoNavigation;
using VantoNavigation.Depth;

namespace Tests.Depth;

public sealed class LayerRootHelperTests : GameTest
{
    [Fact]
    public void A_scene_that_is_navigated_to_gets_its_trees_in_one_pass_and_lives_on_with_registration()
    {
        var navigator = SceneNavigator.Instance!;
        World.Add(TestContent.AddScene("Assets/first.scene", Build).AssetPath!, Build());
        // Starts at -1 so that the 0 expected below proves that the event was raised and found no
        // registered children.
        var childrenBefore = -1;
        navigator.OnSceneWillTransitionIn += (controller, _) => childrenBefore = controller!.GetInChildren<Layer>()!.ChildCount;

        navigator.NavigateToScene(TestContent.AddScene("Assets/second.scene", Build), null, null, null, true, false);
        Assert.True(Layer.IsLayerRegistrationDisabled);
        Host.StepUntil(() => navigator.IsReady);

        var content = navigator.CurrentSceneController!.Content;
        new SceneObject("latecomer", content.Transform.Find("Layers")).Add<Layer>();
        Assert.Equal(0, childrenBefore);
        // Rank 0 is the root, 1 and 2 are its toys, and 3 is the latecomer, added without a
        // refresh.
        Assert.Equal([0, 1, 2, 3], content.GetAllInChildren<Layer>().Select(layer => layer.Rank));
    }

    private static SceneObject[] Build()
    {
        var content = SceneObject.Asleep("content");
        var layers = new SceneObject("Layers", content.Transform).Add<Layer>();
        for (var i = 0; i < 2; i++) new SceneObject("toy", layers.Transform).Add<Layer>();
        content.Add<Controller>();
        content.Author<LayerRootHelper>();
        return [content];
    }

    private sealed class Controller : SceneController;
}
