using VantoCore.Resources;
using VantoMesh;
using VantoNavigation;

namespace VantoApp;

/// <summary>Turns while something loads, and can tell in percent how far that has come.</summary>
public sealed class LoadingSpinner : LoadingIndicator
{
    /// <summary>The guid of the template that <see cref="Create"/> copies.</summary>
    public const string TemplateGuid = "b83dfc0a5ad994b9d9f343a791779993";

    /// <summary>A hint for those who would skip a short wait; the game does not read it.</summary>
    [Authored] public float SkipIfProgressIsBeyond = 0.66f;

    private MeshAnimator? m_Animator;
    private CanvasText? m_ProgressText;
    private int? m_Shown;

    /// <summary>Gives the percentage, if one is shown.</summary>
    public Func<int>? UpdateProgressImpl { get; set; }

    /// <summary>Whether the percentage shows; never without a text to show it in.</summary>
    public bool IsProgressTextEnabled { get => ProgressText is { Enabled: true }; set => ProgressText?.Enabled = value; }

    private CanvasText? ProgressText => this.CachedInChildren(ref m_ProgressText, includeInactive: true);

    /// <summary>Makes an inactive copy of the default spinner; null, with an error, if that cannot be loaded.</summary>
    public static LoadingSpinner? Create()
    {
        var request = ResourceReferenceLoader.Load<SceneObject>(new ResourceReference { Guid = TemplateGuid });
        if (request.error is { Length: > 0 } error) Log.Error(error);
        var spinner = (request.asset as SceneObject)?.Get<LoadingSpinner>()?.Clone();
        spinner?.Object.SetActive(false);
        return spinner;
    }

    public override void OnSceneDidTransitionOut(SceneController? sceneController, SceneTransition? transition)
    {
        Object.SetActive(true);
        if (this.CachedInChildren(ref m_Animator) is { Object.ActiveInHierarchy: true } animator) animator.Play();
    }

    public override void OnSceneWillTransitionIn(SceneController? sceneController, SceneTransition? transition) => Object.SetActive(false);

    protected override void OnFrame()
    {
        if (ProgressText is not { } text || UpdateProgressImpl?.Invoke() is not { } percent || percent == m_Shown) return;
        m_Shown = percent;
        text.Text = $"{percent}%";
    }
}
