namespace VantoNavigation;

/// <summary>A scene controller whose scene others can keep covered until they are ready.</summary>
public interface IDelayableSceneController
{
    /// <summary>Asked each frame until all answer true, and forgotten then.</summary>
    event Func<bool>? IsReadyCheck;
}

/// <summary>A scene controller whose scene can stand still under a view.</summary>
public interface IPausableSceneController
{
    /// <summary>Whether the scene stands still.</summary>
    bool IsPaused { get; set; }
}

/// <summary>Knows the point that a transition should close on.</summary>
public interface ITransitionFocus
{
    /// <summary>That point.</summary>
    Vector2 GetTransitionFocus();
}
