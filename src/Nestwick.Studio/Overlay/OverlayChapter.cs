/*
 * Puts into the book all that is drawn over the scenes: a root object with its own camera and
 * canvas, one resource for each view, and the settings that tie them together. The view sketches
 * are gathered and stored first, since the view table takes its guids from the references that
 * storing them returns. The same templates then supply the scene "Dev/Views". The object name of a
 * template links the steps: it is the dictionary key, the end of the resource path and the name
 * sought in the table.
 */
using VantoCore.Resources;
using VantoStore;
using VantoUI;
using static Nestwick.Studio.ShellParts;

namespace Nestwick.Studio;

/// <summary>What is shown over the scenes: the overlay's stage, its views with the table that finds them, and its settings.</summary>
internal static class OverlayChapter
{
    /// <summary>
    /// The canvas lies on this layer and the camera's mask is made from it (1 &lt;&lt; 5 = 32), so
    /// the overlay's camera draws this layer alone.
    /// </summary>
    private const int Layer = 5;

    /// <summary>Over every scene, and under the transitions between scenes.</summary>
    private const float CameraOrder = 50f;

    public static void Write(Book book)
    {
        book.AddSubmodule(nameof(VantoStore), typeof(VantoStore.SubmoduleInfo));
        book.AddResource(RootViewController.ResourcePath, Root());
        book.AddResource("VantoStore/ZeroGlyphFont", new TextFont(), ZeroGlyphFont.m_ZeroGlyphFontGuid);
        book.AddResource(StorePrefs_Generated.ResourcePath, new StorePrefs_Generated());

        // ToDictionary runs the whole sequence at once, so each view is stored a single time here;
        // two views of the same name would throw.
        var templates = Templates().ToDictionary(view => view.Object.Name, view => AddView(book, view));
        book.AddResource(StorePrefs.ResourcePath, Settings<StorePrefs>(nameof(StorePrefs), prefs =>
        {
            FillViewTable(prefs.Views, templates);
            prefs.SocialSharePrefs.m_DefaultShareInviteUrl = "https://www.example.com/nestwick";
            prefs.Account.m_AccountPrivacyPolicyUrl = "https://www.example.com/account/privacy";
            prefs.Account.m_AccountTermsOfUseUrl = "https://www.example.com/account/terms";
        }));

        // OfType also drops a top object for which Get finds no View.
        book.AddScene("Dev/Views", ViewsScene.Make(templates.Values.Select(template => template.Top.Get<View>()).OfType<View>()));

        var intro = book.SceneAt("Shell/Intro");
        book.AddResource(StandaloneStorePrefs.ResourcePath, Settings<StandaloneStorePrefs>(nameof(StandaloneStorePrefs), prefs =>
        {
            prefs.m_IntroSceneReference = intro;
            prefs.m_ForParentsURL = "https://www.example.com/nestwick/parents";
            prefs.m_PrivacyPolicyURL = "https://www.example.com/nestwick/privacy";
        }));

        var build = ProductChapter.BuildSettings(book).Author<StandaloneStoreOptions>();
        build.m_Options = Settings<StandaloneStoreOptionsAsset>("Options", options =>
        {
            (options.m_IntroScene, options.m_TitleScene) = (intro, book.SceneAt("Shell/Title"));
            (options.m_TitleColor, options.m_FooterTextColor) = (Tomato, OverlayParts.QuietInk);

            // The title scene writes the name over the school's door.
            options.m_DisableAppTitle = true;
        });
    }

    /// <summary>Fills a canvas with what lies behind the parents' views.</summary>
    public static Sketch Sky(Sketch sketch) => sketch.Stretched()
        .With<MeshGraphic>(sky => (sky.Mesh, sky.ScaleMode) = (Ui("EveningSky").Mesh, MeshGraphicScaleMode.AspectFill));

    /// <summary>
    /// Arguments are evaluated in order, so the camera exists before the canvas that needs it, and
    /// the "Views" object before the controller that keeps its transform.
    /// </summary>
    private static Sketch Root() => Thing(nameof(RootViewController))
        .Holding(
            Thing("Camera").At(0f, 0f, -10f).Inactive().With(out Camera camera, camera =>
            {
                camera.Order = CameraOrder;
                camera.LayerMask = 1 << Layer;
                camera.Clear = CameraClear.Keep;
            }),
            CanvasFor(camera).OnLayer(Layer).With<CanvasHitTester>().Holding(
                Sky(Thing("Background")).Inactive().With<CanvasGroup>().With<BackgroundView>(),
                Thing("Views").Stretched().As(out var views)))
        .With<RootViewController>(root => root.m_CanvasRoot = views.Transform);

    /// <summary>
    /// A new subclass of ViewTemplates is found by reflection, but needs a public constructor
    /// without parameters and must not be abstract. Sorting by name keeps the order steady, as
    /// GetTypes promises none. The last Prepend wins: title, gate, then the rest.
    /// </summary>
    private static IEnumerable<Sketch> Templates() => typeof(ViewTemplates).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(ViewTemplates)))
        .OrderBy(type => type.Name, StringComparer.Ordinal)
        .SelectMany(type => (Activator.CreateInstance(type) as ViewTemplates)?.Make() ?? [])
        .Prepend(GateViewSketch.Make())
        .Prepend(TitleViewSketch.Make());

    /// <summary>
    /// The title view goes under StandaloneStore/Views, others under VantoStore/Views.
    /// </summary>
    private static Template AddView(Book book, Sketch view) => new(view.Object, book.AddResource(
        $"{(view.Object.Name == nameof(TitleView) ? nameof(StandaloneStore) : nameof(VantoStore))}/Views/{view.Object.Name}", view));

    private static void FillViewTable(StoreViewsPrefs table, Dictionary<string, Template> templates)
    {
        table.UpdateViewReferences();
        // Keyed by what follows the last dot, which must equal the template's object name.
        var rows = table.m_ViewReferences.ToDictionary(row => $"{row.m_AssemblyQualifiedName}".Split('.')[^1]);
        // This catches a template without a row, and the loop below a row without a template, so
        // the two sets must match exactly.
        if (templates.Keys.Except(rows.Keys).FirstOrDefault() is { } unlisted)
            throw new ContentException($"The template {unlisted} is not named after a view that is marked as referenceable.");
        foreach (var (name, row) in rows)
        {
            row.m_ResourceGuid = templates.GetValueOrDefault(name)?.Reference.Guid
                ?? throw new ContentException($"The view {row.m_AssemblyQualifiedName} has no template.");
        }
    }

    private sealed record Template(SceneObject Top, ResourceReference Reference);
}
