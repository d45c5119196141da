using VantoApp.Project;
using VantoLayout;
using VantoNavigation;

namespace VantoApp.Content;

/// <summary>Holds the view upright while a portrait content runs in a composite project. In a standalone one it does nothing.</summary>
public sealed class PortraitAppHelper
{
    private SavedRotation? m_Saved;

    private static bool IsNeeded => ProjectInfo.Instance is { IsCompositeProject: true };

    /// <summary>A wait for the scene that ends at once.</summary>
    public static IEnumerator SceneControllerIsReadyAsync()
    {
        yield break;
    }

    /// <summary>Remembers how the view may turn, and holds it upright.</summary>
    public void TransitionIntoPortraitApp()
    {
        if (!IsNeeded) return;
        m_Saved ??= new();
        SavedRotation.Lock(ScreenOrientation.Portrait);
        ApplyLayouts();
    }

    /// <summary>Lets the view turn as it did before.</summary>
    public void TransitionOutOfPortraitApp()
    {
        if (!IsNeeded) return;
        m_Saved?.Restore();
        m_Saved = null;
        ApplyLayouts();
    }

    private static void ApplyLayouts()
    {
        if (World.FindFirst<LoadingIndicator>() is not { } spinner) return;
        foreach (var layout in spinner.Object.GetAllInChildren<LayoutComponent>()) layout.Apply();
    }
}
