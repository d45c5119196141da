/*
 * Registers the shell's transitions, spinner and scenes in the book, and ties them together in two
 * settings objects. Write builds the shared objects first, then adds the scenes, and keeps the
 * references that AddScene returns in the ProjectInfo. Describe makes the ContentInfo, which leads
 * from the project to the content's bundles, its main scene and its engine settings.
 */
using Standalone.Project;
using VantoApp;
using VantoApp.Content;
using VantoApp.Project;
using VantoNavigation;

namespace Nestwick.Studio;

/// <summary>The road from the first picture into the school and home again: its scenes, and the descriptors that join them.</summary>
internal static class ShellChapter
{
    /// <summary>The name of the one content, whose scene "Main" is the school.</summary>
    public const string ContentName = "nestwick";

    public static void Write(Book book)
    {
        // Each is built only once, so the object stored as a resource is also the one that the
        // intro or the project refers to.
        var (fade, wipe, spinner) = (Transitions.Fade().Build(), Transitions.CircleWipe().Build(), LoadingScene.Spinner().Build());
        book.AddResource("Shell/Fade", fade, FadeTransition.TemplateGuid);
        book.AddResource("Shell/CircleWipe", wipe, CircleWipeTransition.TemplateGuid);
        book.AddResource("Shell/LoadingSpinner", spinner, LoadingSpinner.TemplateGuid);

        book.AddScene("Shell/Bootstrap", Thing("Bootstrap").With<OrblyStandaloneBootstrapSceneController>());
        book.AddScene("Shell/Intro", IntroScene.Make(fade));
        book.AddResource(ProjectInfo.ResourcePath, Settings<ProjectInfo>(nameof(ProjectInfo), project =>
        {
            project.m_ContentInfo = [Describe(book)];
            project.m_MainScene = book.AddScene("Shell/Title", TitleScene.Make());
            project.m_NavigateToContentScene = book.AddScene("Shell/ToContent", LoadingScene.Make<NavigateToContentSceneController>());
            project.m_NavigateToProjectScene = book.AddScene("Shell/ToProject", LoadingScene.Make<NavigateToProjectSceneController>());
            project.m_NavigateToErrorScene = book.AddScene("Shell/Error", ErrorScene.Make(TextsChapter.Table(book, "VantoApp/Strings")));
            // All three ways share the wipe's one SceneTransition, so a change to it shows in each
            // of them.
            project.m_NavigateToContentTransition = project.m_NavigateToProjectTransition = project.m_NavigateToErrorTransition =
                wipe.Get<SceneTransition>();
            // Only the ways to content and project get a spinner here; the error scene has just
            // the wipe.
            project.m_NavigateToContentLoadingSpinner = project.m_NavigateToProjectLoadingSpinner = spinner;
        }));
    }

    private static ContentInfo Describe(Book book)
    {
        var content = book.Content(ContentName);
        return content.AddDescriptor(Settings<ContentInfo>(nameof(ContentInfo), info =>
        {
            (info.m_ResourceAssetBundleName, info.m_SceneAssetBundleName) = (content.ResourceBundleName, content.SceneBundleName);
            // This comes to "nestwick/Main", so it must keep to the name under which SchoolChapter
            // adds its scene.
            info.m_MainScene = book.SceneAt($"{ContentName}/Main");

            // Freshly authored physics would be all zeros, so they start from the platform's own.
            info.m_DynamicsManager = Settings<DynamicsManager>(nameof(DynamicsManager), physics => physics.Pull());
            info.m_Physics2DSettings = Settings<Physics2DSettings>(nameof(Physics2DSettings), physics => physics.Pull());
            // Physics steps at the frame clock's standard delta instead of the platform's default
            // step.
            info.m_TimeManager = Settings<TimeManager>(nameof(TimeManager), time => time.m_FixedTimestep = FrameClock.StandardDelta);
            info.m_GraphicsSettings = Settings<GraphicsSettings>(nameof(GraphicsSettings));
            info.m_TagManager = Settings<TagManager>(nameof(TagManager));
        }));
    }
}
