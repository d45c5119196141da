namespace Engine;

/// <summary>Works out sizes and places from the top down: first all widths, then all heights, which for texts depend on them.</summary>
public static class CanvasLayout
{
    /// <summary>Lays out everything at and below a place inside the call, so that sizes can be read; it need not be shown yet.</summary>
    public static void RebuildNow(Transform top)
    {
        Arrange(top.Object, LayoutAxis.Horizontal);
        Arrange(top.Object, LayoutAxis.Vertical);
    }

    /// <summary>What the enabled sources on an object ask for together; what none of them names is 0.</summary>
    public static LayoutWish Measure(SceneObject item, LayoutAxis axis)
    {
        Claim min = Claim.None, preferred = Claim.None, flexible = Claim.None;
        foreach (var component in item.Components)
        {
            if (!component.Enabled || component is not ILayoutSource source) continue;
            var (wish, priority) = (source.Measure(axis), source.LayoutPriority);
            min = min.Or(priority, wish.Min);
            preferred = preferred.Or(priority, wish.Preferred);
            flexible = flexible.Or(priority, wish.Flexible);
        }

        return new(min.Value, MathF.Max(min.Value, preferred.Value), flexible.Value);
    }

    /// <summary>Takes note that the size or the wishes of an object changed, which matters only where something lays it out.</summary>
    internal static void MarkDirty(SceneObject item)
    {
        if (!item.ActiveInHierarchy) return;
        var isInStack = (item.Get<StackLayout>() ?? item.Transform.Parent?.Object.Get<StackLayout>()) is not null;
        if (isInStack || item.Get<ContentFitter>() is not null) item.GetInParents<Canvas>()?.Root.IsLayoutDirty = true;
    }

    private static void Arrange(SceneObject item, LayoutAxis axis)
    {
        if (item.Get<ContentFitter>() is { Enabled: true } fitter) fitter.Fit(axis);
        if (item.Get<StackLayout>() is { Enabled: true } stack) stack.Arrange(axis);
        foreach (var child in item.Transform.Children)
        {
            if (child.Object.ActiveSelf) Arrange(child.Object, axis);
        }
    }

    private readonly record struct Claim(int Priority, float Value)
    {
        public static Claim None => new(int.MinValue, 0f);

        public Claim Or(int priority, float value) =>
            value >= 0f && (priority > Priority || (priority == Priority && value > Value)) ? new(priority, value) : this;
    }
}
