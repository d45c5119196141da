namespace VantoStore;

/// <summary>A listener made of callbacks, for components that care about one or two moments of their view's life.</summary>
public sealed class ViewListener : Component, IViewListener
{
    /// <inheritdoc cref="IViewListener.OnViewWillAppear"/>
    public Action<View, bool>? ViewWillAppearImpl { get; set; }

    /// <inheritdoc cref="IViewListener.OnViewDidAppear"/>
    public Action<View, bool>? ViewDidAppearImpl { get; set; }

    /// <inheritdoc cref="IViewListener.OnViewWillDisappear"/>
    public Action<View, bool>? ViewWillDisappearImpl { get; set; }

    /// <inheritdoc cref="IViewListener.OnViewDidDisappear"/>
    public Action<View, bool>? ViewDidDisappearImpl { get; set; }

    /// <inheritdoc cref="IViewListener.OnViewRepaint"/>
    public Action<View>? ViewRepaintImpl { get; set; }

    /// <inheritdoc cref="IViewListener.OnInitializeDummyValues"/>
    public Action<View>? InitializeDummyValuesImpl { get; set; }

    /// <inheritdoc cref="IViewListener.OnShowPage"/>
    public Action<View, int>? ShowPageImpl { get; set; }

    /// <inheritdoc cref="IViewListener.GetNumberOfPages"/>
    public Func<int>? GetNumberOfPagesImpl { get; set; }

    public void OnViewWillAppear(View view, bool isAnimated) => ViewWillAppearImpl?.Invoke(view, isAnimated);

    public void OnViewDidAppear(View view, bool isAnimated) => ViewDidAppearImpl?.Invoke(view, isAnimated);

    public void OnViewWillDisappear(View view, bool isAnimated) => ViewWillDisappearImpl?.Invoke(view, isAnimated);

    public void OnViewDidDisappear(View view, bool isAnimated) => ViewDidDisappearImpl?.Invoke(view, isAnimated);

    public void OnViewRepaint(View view) => ViewRepaintImpl?.Invoke(view);

    public void OnInitializeDummyValues(View view) => InitializeDummyValuesImpl?.Invoke(view);

    public void OnShowPage(View view, int pageIndex) => ShowPageImpl?.Invoke(view, pageIndex);

    public int GetNumberOfPages() => GetNumberOfPagesImpl?.Invoke() ?? 0;
}
