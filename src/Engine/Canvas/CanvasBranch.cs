/*
 * Walks the object tree, for drawing and for finding what is pressed, with a value that holds what
 * applies at the current object. Draw and TopTargetAt both start with Into, which folds the
 * object's components into a copy, and pass that copy on to the children, so siblings do not
 * affect each other.
 */
namespace Engine;

/// <summary>What an object inherits from the canvases, groups and clips at and above it; drawing and pressing both walk with it.</summary>
internal readonly record struct CanvasBranch(
    float Alpha, Rect? Clip, bool IsShown, bool SnapsToPixels, bool HasHitTester, bool TakesPresses)
{
    public static CanvasBranch Whole => new(1f, null, IsShown: true, SnapsToPixels: true, HasHitTester: false, TakesPresses: true);

    public void Draw(SceneObject item)
    {
        // An inactive object gives the default value, whose IsShown is false, so its whole branch
        // ends here.
        if (Into(item) is not { IsShown: true, Alpha: > 0f } branch) return;
        foreach (var component in item.Components)
        {
            if (component is CanvasGraphic { IsOn: true } graphic) graphic.DrawGuarded(branch.For(graphic));
        }

        foreach (var child in item.Transform.Children) branch.Draw(child.Object);
    }

    /// <summary>The touch target that is drawn last of all under a scene point; a transparent one counts too.</summary>
    public CanvasGraphic? TopTargetAt(SceneObject item, Vector2 point)
    {
        if (Into(item) is not { IsShown: true, TakesPresses: true } branch) return null;
        // Children come before their parent and the last child first, the reverse of Draw, so what
        // covers the others is found first.
        for (var i = item.Transform.ChildCount - 1; i >= 0; i--)
        {
            if (branch.TopTargetAt(item.Transform.GetChild(i).Object, point) is { } found) return found;
        }

        // Checked only after the children, since an inner canvas may have a hit tester where this
        // one has none.
        if (!branch.HasHitTester) return null;
        foreach (var component in item.Components)
        {
            if (component is CanvasGraphic { IsOn: true, IsTouchTarget: true } graphic
                && (branch.For(graphic).Clip?.Contains(point) ?? true) && graphic.Covers(point)) return graphic;
        }

        return null;
    }

    private CanvasBranch For(CanvasGraphic graphic) => graphic.IsMaskable ? this : this with { Clip = null };

    /// <summary>
    /// A canvas replaces its three values even when it is off, which is how it hides its branch.
    /// Groups and clips combine with what they inherit: alpha 0.5 inside 0.5 gives 0.25.
    /// </summary>
    private CanvasBranch Into(SceneObject item)
    {
        if (!item.ActiveInHierarchy) return default;

        var branch = this;
        foreach (var component in item.Components)
        {
            branch = component switch
            {
                Canvas canvas => branch with
                {
                    IsShown = canvas.IsOn,
                    SnapsToPixels = canvas.SnapsToPixels,
                    HasHitTester = item.Get<CanvasHitTester>() is { IsOn: true },
                },
                CanvasGroup { IsOn: true } group => branch with
                {
                    Alpha = branch.Alpha * group.Alpha,
                    TakesPresses = branch.TakesPresses && group.TakesPresses,
                },
                CanvasClip { IsOn: true } clip => branch with { Clip = clip.Within(branch.Clip) },
                _ => branch,
            };
        }

        return branch;
    }
}
