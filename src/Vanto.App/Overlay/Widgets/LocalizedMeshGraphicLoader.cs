using VantoLocalization;
using VantoUI;

namespace VantoStore;

/// <summary>Keeps the mesh of the player's language in the graphic on its object.</summary>
public sealed class LocalizedMeshGraphicLoader : Component
{
    [Authored] internal LocalizedMeshReference? m_LocalizedMeshReference;

    private MeshGraphic? m_MeshGraphic;
    private Routine? m_Loading;

    /// <summary>The graphic.</summary>
    public MeshGraphic? MeshGraphic => this.Cached(ref m_MeshGraphic);

    /// <summary>Loads the mesh, in place of any load under way; an inactive object does that when it is next enabled.</summary>
    public void LoadMeshReference()
    {
        StopRoutine(m_Loading);
        if (Object.ActiveInHierarchy && m_LocalizedMeshReference.IsAlive())
            m_Loading = StartRoutine(Show(m_LocalizedMeshReference.LoadAsync(), MeshGraphic));
    }

    /// <summary>Follows the language.</summary>
    public void OnLocaleDidChange(Locale oldLocale, Locale newLocale) => LoadMeshReference();

    /// <summary>A task that puts the mesh of a load into a graphic; one that brings none changes nothing.</summary>
    internal static IEnumerator Show(LocalizedResourceReferenceLoaderRequest<TriangleMesh> request, MeshGraphic? graphic)
    {
        yield return request;
        if (request.asset is { } mesh) graphic.OrNull()?.Mesh = mesh;
    }

    protected override void OnEnabled()
    {
        Locale.OnLocaleDidChange -= OnLocaleDidChange;
        Locale.OnLocaleDidChange += OnLocaleDidChange;
        LoadMeshReference();
    }

    protected override void OnDestroyed() => Locale.OnLocaleDidChange -= OnLocaleDidChange;
}
