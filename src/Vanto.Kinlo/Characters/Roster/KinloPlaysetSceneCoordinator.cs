using VantoKinlo.UI;
using VantoNavigation;
using VantoPlayset.Pieces;
using VantoPlayset.Scene.Restoring;
using VantoPlayset.Sockets;
using VantoPlayset.Stagings;

namespace VantoKinlo.Playset;

/// <summary>Joins the roster to a playset's start: the scene waits for it, places its members, and offers the creator.</summary>
public sealed class KinloPlaysetSceneCoordinator : Component
{
    private static readonly PerRun<bool> s_IsKinloStagingForced = new();

    // The kinds of the members who sat in their own wheelchairs when the state was saved, which itself knows no wheelchairs.
    private static readonly PerRun<List<string>> s_SeatedMembers = new(() => []);

    // The kinds of the members who had a friend's hat on then.
    private static readonly PerRun<List<string>> s_HattedMembers = new(() => []);

    // How far along the wheelchairs of the others stood, by the member's kind, in the frame of what moves when the view pans, and the
    // kind of whoever else sat there.
    private static readonly PerRun<Dictionary<string, (float X, string? Sitter)>> s_LeftChairs = new(() => []);

    [Authored] internal Component? m_SceneController;
    [Authored] internal PlaysetSceneRestorer? m_SceneRestorer;
    [Authored] internal StagingController? m_StagingController;
    [Authored] internal Staging? m_KinloStaging;
    [Authored] internal PlaysetKinloRoster? m_Roster;
    [Authored] internal PlaysetKinloPresenter? m_Presenter;
    [Authored] internal BouncyScalingButton? m_KinloButton;
    [Authored] internal SceneObject? m_StagingTemplate;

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

    /// <summary>Whether a piece is a member's hat or wheelchair, which comes back with the member and so is never saved.</summary>
    public bool IsKinloAccessory(IPiece? piece) => piece.IsAlive() && (Roster?.IsAccessorySKU(piece.SKU) ?? false);

    /// <summary>Whether a member is there, but in no socket.</summary>
    public bool IsUnsocketedMemberAt(int index) => Roster?.GetPiece(Roster.GetMemberSKUAt(index)) is { Socketable.Socket: null };

    protected override void OnCreated()
    {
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
            var hats = roster.Pieces.Where(entry => !s_HattedMembers.Value.Contains(entry.Key))
                .Select(entry => StackUtil.GetTopPiece(entry.Value)).Where(IsKinloAccessory).ToList();
            var chairs = roster.Pieces.Values.Where(IsKinloAccessory).ToDictionary(chair => chair!, PieceUtil.GetChild);
            SceneRestorer?.RestoreState();
            foreach (var (chair, member) in chairs) LeaveChairOutside(chair, member);
            foreach (var (member, (_, sitter)) in s_LeftChairs.Value) SeatAgain(sitter, roster.GetPiece(member));

            // A member comes back in its own hat also if it had another on, or somebody stood on its bare head. Who stood on its hat stays.
            foreach (var hat in hats) DropBeside(PieceUtil.GetChild(hat));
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

    // A member comes back in its wheelchair also if it had left that, which then goes back to where it stood. A new one drops beside the
    // bed or swing of its member, and one who stands on the floor stays in it. Where only a low stack fits, the chair has thrown it off.
    private void LeaveChairOutside(IPiece? chair, IPiece? member)
    {
        if (chair is not { Moveable: { } body, Socketable.Socket: { } place }) return;
        if (member is null || s_SeatedMembers.Value.Contains(member.SKU)) return;
        var (isOnFloor, hasStood) = (SocketSnapper.FindInstance(place) is null, s_LeftChairs.Value.TryGetValue(member.SKU, out var left));
        if (Presenter?.PresentingSocket is not { } air || isOnFloor && !hasStood) return;
        if (isOnFloor) air.Attach(member);
        if (hasStood) body.Position = body.Position with { X = air.Transform.PointToScene(new(left.X, 0f, 0f)).X };
        else if (!isOnFloor) body.Position = body.Position with { X = Presenter.FindRoomBeside(Roster!, chair) };
        if (!isOnFloor) air.Attach(chair);
        PieceAttacherUtil.AttachPiece(place, member);

        // Whatever lies before the member would vanish behind it; the chair came back in its place in that order.
        if (isOnFloor && place.Layer is { } floor && chair.Socketable.Layer is { } behind && member.Socketable?.Layer is { } layer)
            floor.Insert(floor.IndexOf(behind) + 1, layer);
    }

    // Straight down, it would hide the one that it was on. Towards the middle there is always room.
    private void DropBeside(IPiece? piece)
    {
        if (piece?.Moveable is not { } body || Presenter is not { PresentingSocket: { } air } presenter) return;
        body.Position -= new Vector2(MathF.CopySign(presenter.SpacingDistance / 2f, body.Position.X), 0f);
        air.Attach(piece);
    }

    // Whoever had borrowed a wheelchair comes back on the floor, right behind it.
    private void SeatAgain(string? sitter, IPiece? chair)
    {
        if (sitter is null || !IsKinloAccessory(chair) || chair is not { Moveable: { } body, Socket: { IsEmpty: true } seat }) return;
        var piece = Transform.Root.Object.GetAllInChildren<IPiece>()
            .Where(piece => piece.SKU == sitter && SocketSnapper.FindInstance(piece.Socketable?.Socket) is null)
            .MinBy(piece => MathF.Abs((piece.Moveable?.Position.X ?? float.MaxValue) - body.Position.X));
        if (piece is not null) PieceAttacherUtil.AttachPiece(seat, piece);
    }

    private Dictionary<string, (float X, string? Sitter)> FindLeftChairs()
    {
        Dictionary<string, (float X, string? Sitter)> chairs = [];
        foreach (var (member, lowest) in Roster?.Pieces ?? new Dictionary<string, IPiece?>())
        {
            if (!IsKinloAccessory(lowest) || PieceUtil.GetChild(lowest)?.SKU == member) continue;
            if (lowest?.Moveable is { } chair && Presenter?.PresentingSocket is { } air)
                chairs[member] = (air.Transform.PointToLocal(chair.Position.WithZ(0f)).X, PieceUtil.GetChild(lowest)?.SKU);
        }
        return chairs;
    }

    private void ShowButton()
    {
        if (!CanNavigate) return;
        KinloButton?.SetButtonAction(OnButtonPress);
        KinloButton?.Show(1f, immediate: false);
    }

    private void OnButtonPress()
    {
        KinloButton?.Bounce();
        SceneRestorer?.SaveState();
        s_SeatedMembers.Value = Roster?.Pieces.Where(entry => PieceUtil.GetChild(entry.Value)?.SKU == entry.Key)
            .Select(entry => entry.Key).ToList() ?? [];
        s_HattedMembers.Value =
        [
            .. Transform.Root.Object.GetAllInChildren<IPiece>()
                .Where(piece => (Roster?.IsMemberSKU(piece.SKU) ?? false) && IsKinloAccessory(PieceUtil.GetChild(piece)))
                .Select(piece => piece.SKU),
        ];
        s_LeftChairs.Value = FindLeftChairs();
        if (Navigate?.Invoke() is true) KinloButton?.SetButtonAction(null);
        else PlaysetSceneRestorer.ClearState();
    }
}
