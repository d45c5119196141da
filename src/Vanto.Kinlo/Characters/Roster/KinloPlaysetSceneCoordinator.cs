using VantoKinlo.UI;
using VantoNavigation;
using VantoPlayset.Pieces;
using VantoPlayset.Scene.Restoring;
using VantoPlayset.Stagings;

namespace VantoKinlo.Playset;

/// <summary>Joins the roster to a playset's start: the scene waits for it, places its members, and offers the creator.</summary>
public sealed class KinloPlaysetSceneCoordinator : Component
{
    private static readonly PerRun<bool> s_IsKinloStagingForced = new();

    [Authored] internal Component? m_SceneController;
    [Authored] internal PlaysetSceneRestorer? m_SceneRestorer;
    [Authored] internal StagingController? m_StagingController;
    [Authored] internal Staging? m_KinloStaging;
    [Authored] internal PlaysetKinloRoster? m_Roster;
    [Authored] internal PlaysetKinloPresenter? m_Presenter;
    [Authored] internal BouncyScalingButton? m_KinloButton;
    [Authored] internal SceneObject? m_StagingTemplate;

    private KinloAccessoryRestorer? m_Accessories;

    /// <summary>Whether the next playset that starts glides to <see cref="KinloStaging"/>, and not to any staging.</summary>
    public static ref bool IsKinloStagingForced => ref s_IsKinloStagingForced.Value;

    /// <summary>The host's way into the creator.</summary>
    public static Func<bool>? Navigate => KinloProjectConfig.NavigateToKinloScene;

    /// <summary>Whether the host has one.</summary>
    public static bool CanNavigate => Navigate is not null;

    /// <summary>The scene that is held back.</summary>
    public IDelayableSceneController? SceneController => m_SceneController.As<IDelayableSceneController>();

    /// <summary>What keeps the scene's state during a visit to the creator.</summary>
    public PlaysetSceneRestorer? SceneRestorer => m_SceneRestorer.OrNull();

    /// <summary>What sets up the scene when there is no such state.</summary>
    public StagingController? StagingController => m_StagingController.OrNull();

    /// <summary>The staging that shows the roster.</summary>
    public Staging? KinloStaging => m_KinloStaging.OrNull();

    /// <summary>The stored characters.</summary>
    public PlaysetKinloRoster? Roster => m_Roster.OrNull();

    /// <summary>Who brings in those that the saved state did not know.</summary>
    public PlaysetKinloPresenter? Presenter => m_Presenter.OrNull();

    /// <summary>The button that leads to the creator.</summary>
    public BouncyScalingButton? KinloButton => m_KinloButton.OrNull();

    /// <summary>A template of a staging, for a host's own use.</summary>
    public SceneObject? StagingTemplate => m_StagingTemplate.OrNull();

    /// <summary>Whether a saved state waits.</summary>
    public bool HasStateToRestore => SceneRestorer?.HasStateToRestore ?? false;

    /// <summary>Whether all members are done.</summary>
    public bool IsRosterAssembled => Roster?.IsAssembled ?? true;

    /// <summary>The members that are there, but in no socket.</summary>
    public HashSet<int> IndexesToPresent => [.. Enumerable.Range(0, Roster?.Size ?? 0).Where(IsUnsocketedMemberAt)];

    /// <summary>Whether the playset may begin.</summary>
    public bool IsSceneReady() => !HasStateToRestore && IsRosterAssembled;

    /// <summary>Whether a piece is a member's hat or wheelchair, which comes back with the member and so is not saved by its kind.</summary>
    public bool IsKinloAccessory(IPiece? piece) => piece.IsAlive() && (Roster?.IsAccessorySKU(piece.SKU) ?? false);

    /// <summary>Whether a member is there, but in no socket.</summary>
    public bool IsUnsocketedMemberAt(int index) => Roster?.GetPiece(Roster.GetMemberSKUAt(index)) is { Socketable.Socket: null };

    protected override void OnCreated()
    {
        if (Roster is { } roster && Presenter is { } presenter) m_Accessories = new(roster, presenter);
        SceneController?.IsReadyCheck += IsSceneReady;
        RestorableRootSocket.GlobalExcludeFromSaveCheck.Add(IsKinloAccessory);
        if (HasStateToRestore)
        {
            StagingController?.DisablePieceAttaching();
            StagingController?.DisablePanning();
        }
        if (IsKinloStagingForced)
        {
            IsKinloStagingForced = false;
            if (KinloStaging is { } staging) StagingController?.DidAttachStagedPieces += controller => controller.Stagings = [staging];
        }
        if (m_Roster is not null) PieceAttacherUtil.OverrideGetPiece += m_Roster.GetPiece;
    }

    protected override void OnFirstFrame()
    {
        KinloButton?.Hide(immediate: true);
        Roster?.Assemble(OnRosterAssembled);
    }

    protected override void OnDestroyed()
    {
        RestorableRootSocket.GlobalExcludeFromSaveCheck.Remove(IsKinloAccessory);
        if (m_Roster is not null) PieceAttacherUtil.OverrideGetPiece -= m_Roster.GetPiece;
    }

    private void OnRosterAssembled(PlaysetKinloRoster roster)
    {
        if (HasStateToRestore)
        {
            if (m_Accessories is null) RestoreScene();
            else m_Accessories.RestoreState(RestoreScene);
            Presenter?.Present(roster, IndexesToPresent, ShowButton);
            return;
        }

        // An empty slot is nothing to warn of, as a staging would.
        foreach (var mapping in StagingController?.Object.GetAllInChildren<PieceSocketMapping>() ?? [])
        {
            if (roster.IsMemberSKU(mapping.SKU) && roster.GetPiece(mapping.SKU) is null) mapping.DestroyNow();
        }
        ShowButton();
    }

    private void SaveScene() => SceneRestorer?.SaveState();

    private void RestoreScene() => SceneRestorer?.RestoreState();

    private void ShowButton()
    {
        if (!CanNavigate) return;
        KinloButton?.SetButtonAction(OnButtonPress);
        KinloButton?.Show(1f, immediate: false);
    }

    private void OnButtonPress()
    {
        KinloButton?.Bounce();
        if (m_Accessories is null) SaveScene();
        else m_Accessories.SaveState(SaveScene);
        if (Navigate?.Invoke() is true) KinloButton?.SetButtonAction(null);
        else PlaysetSceneRestorer.ClearState();
    }
}
