using VantoLocalization;
using VantoMesh;
using VantoUtils;

namespace Bonnick;

/// <summary>Gives the animator at or below it the title's logo in the player's language.</summary>
public sealed class TitleLoader : Component
{
    /// <summary>The key of the load.</summary>
    public const string CoLoad = "Load";

    [Authored] internal LocalizedMeshAnimation? m_LocalizedMeshAnimation;

    /// <summary>For the logo's renderers that have none.</summary>
    [Authored] internal Material? m_Material;

    private RoutineHelper? m_Routines;

    /// <summary>Whether a load has ended, also one that brought nothing.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>Loads the logo again.</summary>
    public void RefreshTitle()
    {
        IsComplete = false;
        StartLoad();
    }

    protected override void OnEnabled()
    {
        Locale.OnLocaleDidChange += OnLocaleDidChange;
        StartLoad();
    }

    protected override void OnDisabled() => Locale.OnLocaleDidChange -= OnLocaleDidChange;

    private void OnLocaleDidChange(Locale previous, Locale current) => RefreshTitle();

    private void StartLoad()
    {
        m_Routines ??= new(this);
        m_Routines.StopRoutine(CoLoad);
        m_Routines.StartRoutine(CoLoad, Load());
    }

    private IEnumerator Load()
    {
        if (IsComplete || m_LocalizedMeshAnimation.OrNull() is not { } logo) yield break;
        var request = logo.LoadAsync();
        yield return request;
        if (request.asset is { } animation) Show(animation);
        IsComplete = true;
    }

    private void Show(MeshAnimation animation)
    {
        var animator = this.GetInChildren<MeshAnimator>(includeInactive: true) ?? Object.Add<MeshAnimator>();
        animator.Object.SetActive(true);
        animator.Object.GetOrAdd<MeshAnimationSource>().Animation = animation;
        if (!m_Material.IsAlive()) return;
        foreach (var renderer in animator.Object.GetAllInChildren<MeshRenderer>()) renderer.SharedMaterial ??= m_Material;
    }
}
