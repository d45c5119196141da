using VantoLayout;
using VantoNavigation;

namespace VantoApp.Project;

public sealed partial class ProjectNavigator
{
    /// <summary>Makes a spinner that shows from the end of the next way out of a scene until the second way into one begins.</summary>
    /// <returns>Null if neither the template nor the default one has a spinner; the navigation then goes on without.</returns>
    public LoadingSpinner? CreateLoadingSpinner(SceneObject? template, Func<int>? updateProgressImpl)
    {
        if ((CopySpinner(template) ?? LoadingSpinner.Create()) is not { } spinner) return null;

        // A spinner from below the top of its template leaves the rest of the copy behind.
        var rest = spinner.Transform.Root;
        spinner.Object.SetActive(false);
        spinner.Transform.SetParent(Transform);
        if (rest != spinner.Transform) rest.Destroy();

        foreach (var layout in spinner.Object.GetAllInChildren<LayoutComponent>(includeInactive: true)) layout.ApplyOnUpdate = true;
        spinner.IsProgressTextEnabled = updateProgressImpl is not null;
        spinner.UpdateProgressImpl += updateProgressImpl;
        if (SceneNavigator.Instance is { } scenes) TieToTransitions(spinner.Object, scenes);
        return spinner;
    }

    private static LoadingSpinner? CopySpinner(SceneObject? template)
    {
        if (template.OrNull()?.Clone() is not { } copy) return null;
        copy.SetActive(false);
        var spinner = copy.GetInChildren<LoadingSpinner>(includeInactive: true);
        if (spinner is null) copy.Destroy();
        return spinner;
    }

    private static void TieToTransitions(SceneObject spinner, SceneNavigator scenes)
    {
        scenes.OnSceneDidTransitionOut += Show;
        scenes.OnSceneDidTransitionIn += AllowShutdown;

        void Show(SceneController? controller, SceneTransition? transition)
        {
            scenes.OnSceneDidTransitionOut -= Show;
            spinner.SetActive(true);
        }

        void AllowShutdown(SceneController? controller, SceneTransition? transition)
        {
            scenes.OnSceneDidTransitionIn -= AllowShutdown;
            scenes.OnSceneWillTransitionIn += ShutDown;
        }

        void ShutDown(SceneController? controller, SceneTransition? transition)
        {
            scenes.OnSceneWillTransitionIn -= ShutDown;
            spinner.Destroy();
        }
    }
}
