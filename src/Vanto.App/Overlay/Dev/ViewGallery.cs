namespace VantoStore.Dev;

/// <summary>Shows one view at a time, filled with made-up data. Each template is cloned once, and kept for later visits.</summary>
internal sealed class ViewGallery
{
    private int m_CurrentPage;

    public Dictionary<View, View> SpawnedViews { get; } = [];

    public StoreLocalizationViewController.ViewStruct Shown { get; private set; }

    private View? View => Shown.View.OrNull();

    /// <summary>A task that takes the shown view away and shows that of a template, if one is given.</summary>
    public IEnumerator Show(View? template, Transform? parent)
    {
        if (View is { } old)
        {
            Shown = default;
            yield return old.Disappear(animated: false);
            old.Object.SetActive(false);
        }

        if (!template.IsAlive() || Prepare(template, parent) is not { } view) yield break;
        if (!view.Object.ActiveSelf)
        {
            yield return view.Appear(animated: false);
            view.Object.SetActive(true);
            yield return view.Disappear(animated: false);
        }

        yield return view.Appear(animated: false);
    }

    /// <summary>Goes round the pages of the shown view.</summary>
    public void TurnPage(Component runner, int step)
    {
        if (View is not { NumberOfPages: > 0 and var count } view) return;
        m_CurrentPage = (m_CurrentPage + step + count) % count;
        runner.StartRoutine(view.ShowPage(m_CurrentPage));
        view.Repaint();
    }

    private View? Prepare(View template, Transform? parent)
    {
        // Keys that are struck while another view is still on its way would leave that one standing.
        View?.Object.SetActive(false);
        try
        {
            if (!SpawnedViews.TryGetValue(template, out var view))
            {
                if (template.Object.Clone(parent).Get<View>() is not { } clone) return null;
                view = SpawnedViews[template] = clone;
                view.Object.Name = template.Object.Name;
            }

            (m_CurrentPage, Shown) = (0, new(view));
            view.Object.SetActive(true);
            view.InitializeDummyValues();
            view.Repaint();
            return view;
        }
        catch (Exception exception)
        {
            Log.Error($"Exception when trying to show viewStruct '{View?.Object.Name ?? "null"}'", StoreContext.Store);
            Log.Exception(exception, StoreContext.Store);
            return null;
        }
    }
}
