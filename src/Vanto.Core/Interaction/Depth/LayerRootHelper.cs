using VantoCore.Depth;

namespace VantoNavigation.Depth;

/// <summary>Keeps layers from registering one by one while its scene comes or goes, and builds the trees once before it is seen.</summary>
/// <remarks>The switch is one for all scenes and stays off when this scene has left: every scene with layers needs a helper.</remarks>
public sealed class LayerRootHelper : Component
{
    [Authored] internal Layer?[] m_RootLayers = [];

    private SceneController? m_SceneController;

    /// <summary>Switches registration off for a content that is about to wake.</summary>
    public static void OnProjectNavigatorWillActivateContent() => DisableCascadingUpdates();

    /// <summary>Switches registration on again after a content has gone.</summary>
    public static void OnProjectNavigatorDidDeactivateContent() => Layer.IsLayerRegistrationDisabled = false;

    /// <summary>Switches registration off.</summary>
    public static void DisableCascadingUpdates() => Layer.IsLayerRegistrationDisabled = true;

    /// <summary>Switches registration on and builds the scene's trees, unless it was on already.</summary>
    public void EnableCascadingUpdates()
    {
        if (!Layer.IsLayerRegistrationDisabled) return;
        Layer.IsLayerRegistrationDisabled = false;
        foreach (var root in m_RootLayers)
        {
            if (root.IsAlive()) Layer.RefreshTree(root);
        }
    }

    protected override void OnAuthored()
    {
        if (Transform.Root.Find("Layers")?.Object.Get<Layer>() is { } root) m_RootLayers = [root];
    }

    protected override void OnCreated()
    {
        if (SceneNavigator.Instance is not { } navigator) return;
        navigator.OnSceneWillTransitionOut += OnWillLeave;
        navigator.OnSceneWillTransitionIn += OnWillAppear;
        if (navigator.IsBusy) DisableCascadingUpdates();
    }

    protected override void OnDestroyed()
    {
        if (SceneNavigator.Existing is not { } navigator) return;
        navigator.OnSceneWillTransitionOut -= OnWillLeave;
        navigator.OnSceneWillTransitionIn -= OnWillAppear;
    }

    private void OnWillLeave(SceneController? controller, SceneTransition? transition)
    {
        if (IsOwn(controller)) DisableCascadingUpdates();
    }

    private void OnWillAppear(SceneController? controller, SceneTransition? transition)
    {
        if (IsOwn(controller)) EnableCascadingUpdates();
    }

    private bool IsOwn(SceneController? controller) => controller is not null && controller == this.CachedInParents(ref m_SceneController);
}
