namespace VantoStore;

/// <summary>The stage of the overlay: what all views hang under, with a backdrop, and an ear for the back key.</summary>
public interface IRootViewController
{
    /// <summary>Hears that the app is paused (true) or goes on.</summary>
    Action<bool>? OnApplicationPauseAction { get; set; }

    /// <summary>Hears that the back key went down.</summary>
    Action? OnBackButtonPressedAction { get; set; }

    /// <summary>The top object of the overlay.</summary>
    SceneObject SceneObject { get; }

    /// <summary>The parent of every view.</summary>
    Transform? CanvasRoot { get; }

    /// <summary>Gets ready for a view, with or without the backdrop.</summary>
    IEnumerator Appear(bool animated, bool showBackground);

    /// <summary>Goes away after the last view.</summary>
    IEnumerator Disappear(bool animated);
}
