namespace VantoNavigation;

/// <summary>The indicator of a navigation that shows none.</summary>
public sealed class EmptyLoadProgressIndicator : LoadingIndicator
{
    /// <summary>Makes one on an object of its own.</summary>
    public static EmptyLoadProgressIndicator Create() =>
        new SceneObject(nameof(EmptyLoadProgressIndicator)).Add<EmptyLoadProgressIndicator>();
}
