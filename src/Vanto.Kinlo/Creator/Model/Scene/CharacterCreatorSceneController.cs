using VantoDebug;
using VantoKinlo.Creator.Analytics;
using VantoKinlo.Creator.Views;
using VantoKinlo.Creator.Views.Controls;
using VantoKinlo.Storage;
using VantoKinlo.UI;
using VantoNavigation;
using VantoPlayset.Rigs;

namespace VantoKinlo.Creator;

/// <summary>Opens the selected slot for editing, and behind the back button saves it and asks the host to leave.</summary>
public sealed class CharacterCreatorSceneController : SceneController
{
    private const int FramesPerSecond = 60;
    private const float MusicFadeSeconds = 0.5f;

    [Authored] internal Component? m_CharacterCreator;
    [Authored] internal Component? m_CharacterCreatorView;
    [Authored] internal CharacterPreviewBehaviour? m_CharacterPreviewBehaviour;
    [Authored] internal BouncyScalingButton? m_NavigateBackButton;
    [Authored] internal RigManager? m_RigManager;
    [Authored] internal RandomCharacter? m_RandomCharacterCreator;
    [Authored] internal CreatorMomentsController? m_MomentsController;
    [Authored] internal CharacterCreatorMusicController? m_MusicController;

    private bool m_IsLeaving;

    /// <summary>Whether the first preview of the loaded character stands.</summary>
    public bool IsSelfReady { get; private set; }

    /// <inheritdoc/>
    public override bool IsReady => IsSelfReady;

    /// <summary>The editing service.</summary>
    public ICharacterCreator? CharacterCreator => m_CharacterCreator.As<ICharacterCreator>();

    /// <summary>The root view; the back button shows with its hub.</summary>
    public ICharacterCreatorView? CharacterCreatorView => m_CharacterCreatorView.As<ICharacterCreatorView>();

    /// <summary>What lets the character on screen react.</summary>
    public CharacterPreviewBehaviour? CharacterPreviewBehaviour => m_CharacterPreviewBehaviour.OrNull();

    /// <summary>The way out.</summary>
    public BouncyScalingButton? NavigateBackButton => m_NavigateBackButton.OrNull();

    /// <summary>The rigs that this scene drives.</summary>
    public RigManager? RigManager => m_RigManager.OrNull();

    /// <summary>What fills an empty slot.</summary>
    public RandomCharacter? RandomCharacterCreator => m_RandomCharacterCreator.OrNull();

    /// <summary>What may make a keepsake after a save.</summary>
    public CreatorMomentsController? MomentsController => m_MomentsController.OrNull();

    /// <summary>The music, which comes and goes with the scene.</summary>
    public CharacterCreatorMusicController? MusicController => m_MusicController.OrNull();

    /// <summary>The record being edited.</summary>
    public KinloCharacterDefinition? CharacterDefinition => CharacterCreator?.CharacterDefinition;

    /// <summary>The slot that the host selected, or another one if that was taken or could not be read; -1 if none is left.</summary>
    public int CharacterSlotIndex => KinloProjectConfig.CreatorConfig.SelectedCharacterIndex;

    /// <summary>The host's way out of the creator.</summary>
    public Func<bool>? Navigate => KinloProjectConfig.ExitCreator;

    /// <summary>Whether the host offers a way out.</summary>
    public bool CanNavigate => Navigate is not null;

    private EditedSlot Slot => field ??= new(this);

    /// <inheritdoc cref="EditedSlot.Save"/>
    public void SaveCharacter(Action<KinloStorageResult>? completed) => Slot.Save(completed);

    public override void OnSceneWillTransitionIn(SceneController? sceneController, SceneTransition? transition)
    {
        base.OnSceneWillTransitionIn(sceneController, transition);
        MusicController?.FadeIn(MusicFadeSeconds);
        KinloAnalytics.TrackCreatorStart();
    }

    public override void OnSceneWillTransitionOut(SceneController? sceneController, SceneTransition? transition)
    {
        base.OnSceneWillTransitionOut(sceneController, transition);
        MusicController?.FadeOut(MusicFadeSeconds);
        KinloAnalytics.TrackCreatorExit();
    }

    public override void OnSceneDidTransitionOut(SceneController? sceneController, SceneTransition? transition) => Slot.SaveIfChanged();

    protected override void OnPaused(bool paused)
    {
        if (paused) Slot.SaveIfChanged();
    }

    protected override void OnQuit() => Slot.SaveIfChanged();

    protected override void OnEnabled()
    {
        if (CharacterCreatorView is not { } view) return;
        view.RootViewWillHide += HideBackButton;
        view.RootViewDidShow += ShowBackButton;
    }

    protected override void OnDisabled()
    {
        if (CharacterCreatorView is not { } view) return;
        view.RootViewWillHide -= HideBackButton;
        view.RootViewDidShow -= ShowBackButton;
    }

    protected override void OnFirstFrame()
    {
        Log.Info("CharacterCreatorSceneController.Start()", this);
        FrameClock.TargetFrameRate = FramesPerSecond;
        IsSelfReady = false;
        NavigateBackButton?.Hide(true);
        Slot.Open(stored => CharacterCreator?.EditCharacter(stored ?? RandomCharacterCreator?.Generate(), _ => IsSelfReady = true));
        StartRoutine(Slot.KeepSaving());
    }

    protected override void OnFrame() => RigManager?.UpdateRigs();

    private void ShowBackButton()
    {
        if (NavigateBackButton is not { } button || !CanNavigate) return;
        button.SetButtonAction(m_IsLeaving ? null : OnBackButtonPress);
        button.Show(1f, false);
    }

    private void HideBackButton() => NavigateBackButton?.Hide(!CanNavigate);

    private void OnBackButtonPress()
    {
        m_IsLeaving = true;
        NavigateBackButton?.Bounce();
        NavigateBackButton?.SetButtonAction(null);
        CharacterPreviewBehaviour?.React();
        SaveCharacter(result =>
        {
            if (!result.IsSuccessful || !CanNavigate) Stay();
            else if (MomentsController is { } moments) moments.DoMomentCheck(_ => Leave());
            else Leave();
        });
    }

    private void Leave()
    {
        if (Navigate?.Invoke() != true) Stay();
    }

    private void Stay()
    {
        m_IsLeaving = false;
        ShowBackButton();
    }
}
