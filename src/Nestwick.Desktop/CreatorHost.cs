using VantoApp.Project;
using VantoCore.Scenes;
using VantoDebug;
using VantoKinlo;
using VantoKinlo.Creator;
using VantoKinlo.Playset;
using VantoKinlo.Storage;
using VantoNavigation;

namespace Nestwick.Desktop;

/// <summary>Acts as a host that offers the character creator: it leads there and back, and picks the slot to edit.</summary>
public static class CreatorHost
{
    /// <summary>The creator's scene.</summary>
    public const string CreatorScene = "nestwick/Creator";

    private const string SchoolScene = "nestwick/Main";
    private const int Slots = CharacterCreatorUtil.SlotCount;
    private const string NextSlotKey = "Nestwick/Creator/NextSlot";

    /// <summary>Sets the two hooks, by which the roster button and the creator's way out appear.</summary>
    public static void Install()
    {
        KinloProjectConfig.NavigateToKinloScene = Enter;
        KinloProjectConfig.ExitCreator = () => GoTo(SchoolScene);
    }

    /// <summary>The start-up hook that opens the school at the first friend's home: a child looks for it, and the school is wide.</summary>
    public static void BeginAtFirstFriend()
    {
        if (!KinloPlaysetSceneCoordinator.CanNavigate) return;
        KinloCharacterStorage.Load(0, first => KinloPlaysetSceneCoordinator.IsKinloStagingForced = first.Character.Definition is not null);
    }

    /// <summary>The start-up hook for the page "Creator", which only developers get: one tap there erases every friend.</summary>
    public static void AddDeveloperPage()
    {
        if (!AppFacts.IsForDeveloper) return;
        var page = new SceneObject("Creator page").Add<KinloCharacterManagerDevUI>();
        page.Object.KeepAcrossScenes();
        DevUI.AddPage("Creator", page, page.OnDrawDevUIPage, availableInRelease: true);
    }

    private static bool Enter()
    {
        if (!GoTo(CreatorScene)) return false;
        KinloProjectConfig.CreatorConfig.SelectedCharacterIndex = PickSlot();
        return true;
    }

    /// <summary>The first slot that is empty; when all are taken, each in turn, also from one day to the next.</summary>
    private static int PickSlot()
    {
        if (CharacterCreatorUtil.FindEmptySlot() is { } empty) return empty;
        var next = Math.Clamp(Preferences.GetInt(NextSlotKey), 0, Slots - 1);
        Preferences.SetInt(NextSlotKey, (next + 1) % Slots);
        return next;
    }

    private static bool GoTo(string scenePath)
    {
        var scene = SceneMap.GetSceneReference($"Assets/{scenePath}.scn");
        if (SceneNavigator.Instance is not { } scenes || !scenes.CanNavigateToScene(scene)) return false;
        var transition = ProjectInfo.Instance?.NavigateToContentTransition;
        scenes.NavigateToScene(scene, transition?.Clone(), transition?.Clone(), null, unloadCurrentScene: true, unloadUnusedAssets: true);
        return true;
    }
}
