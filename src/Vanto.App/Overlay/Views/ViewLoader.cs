using VantoCore.Resources;

namespace VantoStore;

/// <summary>The loader of one type of view.</summary>
public sealed class ViewLoader<T>(ResourceReference? template, Transform? transform) : IViewLoader where T : View
{
    private T? m_View;

    public ResourceReference? Template { get; set; } = template;

    public Transform? Transform => transform.OrNull();

    public View? View => m_View.OrNull();

    public bool ViewInvalidated { get; private set; }

    public bool IsBusy { get; set; }

    /// <summary>Where a flow gives the view its actions and texts.</summary>
    public Action<T>? OnViewDidLoadAction { get; set; }

    /// <inheritdoc cref="IViewListener.OnViewWillAppear"/>
    public Action<T>? OnViewWillAppearAction { get; set; }

    /// <inheritdoc cref="IViewListener.OnViewDidAppear"/>
    public Action<T>? OnViewDidAppearAction { get; set; }

    /// <inheritdoc cref="IViewListener.OnViewWillDisappear"/>
    public Action<T>? OnViewWillDisappearAction { get; set; }

    /// <inheritdoc cref="IViewListener.OnViewDidDisappear"/>
    public Action<T>? OnViewDidDisappearAction { get; set; }

    public void InvalidateView() => ViewInvalidated = true;

    public IEnumerator? LoadView() => View is null || ViewInvalidated ? Load() : null;

    public IEnumerator UnloadView()
    {
        View?.Object.Destroy();
        m_View = null;
        yield break;
    }

    public void OnViewDidLoad() => Tell(OnViewDidLoadAction);

    public void OnViewWillAppear(bool animated)
    {
        Tell(OnViewWillAppearAction)?.OnWillAppear(animated);
        View?.Repaint();
    }

    public void OnViewDidAppear(bool animated) => Tell(OnViewDidAppearAction)?.OnDidAppear(animated);

    public void OnViewWillDisappear(bool animated) => Tell(OnViewWillDisappearAction)?.OnWillDisappear(animated);

    public void OnViewDidDisappear(bool animated) => Tell(OnViewDidDisappearAction)?.OnDidDisappear(animated);

    public void Destroy() { }

    /// <summary>Hands the view to a callback of the flow, and returns it to be told next.</summary>
    private View? Tell(Action<T>? callback)
    {
        if (m_View.IsAlive()) Guarded.Run(callback, m_View);
        return View;
    }

    private IEnumerator Load()
    {
        if (ViewInvalidated)
        {
            ViewInvalidated = false;
            yield return UnloadView();
        }

        if (View is not null || Template is not { } reference) yield break;
        var request = ResourceReferenceLoader.LoadAsync<SceneObject>(reference);
        yield return request;

        if (request.asset is not SceneObject source) Log.Error($"Failed to load View prefab {reference.AssetPath}");
        else if (!source.IsAlive()) Log.Error($"Failed to instantiate View prefab {reference.AssetPath}");
        else Adopt(source.Clone(Transform), reference.AssetPath);
    }

    private void Adopt(SceneObject item, string? assetPath)
    {
        m_View = item.Get<T>();
        item.SetActive(false);
        if (m_View is not null) return;

        Log.Error($"Failed to find View type {typeof(T).Name} in prefab {assetPath}");
        item.Destroy();
    }
}
