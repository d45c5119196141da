namespace VantoPlayset.Scene;

/// <summary>What a playset needs of the app around it, which it cannot call itself: the home button and the way home.</summary>
public interface IPlaysetShell
{
    /// <summary>Whether the app would leave the playset now.</summary>
    bool CanGoHome { get; }

    /// <summary>Leaves the playset.</summary>
    void GoHome();

    /// <summary>Gives the home button below a scene's root its action and shows it, if there is one.</summary>
    void ShowHomeButton(SceneObject content, Action action);

    /// <summary>Makes that button work again after a tap that led nowhere.</summary>
    void RestoreHomeButton(SceneObject content);
}
