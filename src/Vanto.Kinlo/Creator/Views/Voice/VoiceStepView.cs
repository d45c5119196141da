/*
 * Holds back a newly picked voice until the character preview has been generated, and makes a row
 * of bars dance in the voice's colour while it speaks. Tiles that the list asks for pass through
 * OnTileRequested, which ties their taps to OnTapItem. A tap on another tile is remembered and
 * sets the waiting flag; OnCharacterPreviewDidGenerate clears the flag and plays the sample at the
 * end of the frame. A tap on the remembered tile plays at once.
 */
using VantoAudio;
using VantoKinlo.Creator.Views.Controls;
using VantoKinlo.Rigs;
using VantoPlayset.Rigs;

namespace VantoKinlo.Creator.Views;

/// <summary>The view of the voice step. A new voice speaks once the character has it; the present one speaks at every tap.</summary>
public sealed class VoiceStepView : PlainViewAdapter, IVoiceStepView
{
    [Authored] internal CharacterPreviewBehaviour? m_CharacterPreviewBehaviour;
    [Authored] internal AudioVisualizer? m_AudioVisualizer;
    [Authored] internal string? m_ExpressionKeyword;

    private Playback m_Sample;

    public event Action<ICharacterCreatorStepView, int>? VoiceOptionDidChange
    {
        add => ItemPicked += value;
        remove => ItemPicked -= value;
    }

    public OptionRequest? RequestVoiceOption { get; set; }

    public Func<int, AudioClipWithVolume>? GetVoiceSample { get; set; }

    public override bool AllowRandomCharacterPreviewReactions => false;

    /// <summary>Whether a newly picked voice waits for the character that has it.</summary>
    public bool IsWaitingForCharacterPreviewToGenerate { get; private set; }

    /// <summary>The tile of the present voice.</summary>
    public VoiceIcon? PreviousVoiceButtonPressed { get => field.OrNull(); private set; }

    /// <summary>What plays the last sample, as long as it has not gone on to another sound.</summary>
    public AudioPlayer? AudioPlayer => m_Sample.Player;

    private AudioVisualizer? Visualizer => this.CachedInChildren(ref m_AudioVisualizer);

    public void InitializeVoiceOptions(CreatorOptionDetail[] optionDetails, int selectedIndex) =>
        Items?.InitializeItemOptions(optionDetails, selectedIndex);

    public void SelectVoiceOption(int index, bool animated) => Items?.SelectItemOption(index, animated);

    public void ClearAllVoiceOptions() => Items?.ClearAllItemOptions();

    /// <summary>Hears that a tile was rebuilt in place.</summary>
    public void VoiceOptionWasModified(int index) => Items?.ItemOptionWasModified(index);

    public void OnCharacterPreviewDidGenerate(KinloCharacter? character)
    {
        // A preview generated without a fresh pick stays silent, and clearing the flag lets each
        // pick speak only once.
        if (!IsWaitingForCharacterPreviewToGenerate) return;
        IsWaitingForCharacterPreviewToGenerate = false;
        StartRoutine(PlayAtEndOfFrame());
    }

    public override void Show(bool animated)
    {
        base.Show(animated);
        Visualizer?.Initialize();
        // Initialize leaves new bars dancing; a timeout of zero replaces any that still runs and
        // lets them sink.
        Visualizer?.Deactivate(0f);
    }

    protected override void OnEnabled()
    {
        Items?.ItemOptionDidChange += OnVoicePicked;
        base.OnEnabled();
        Request = OnTileRequested;
    }

    /// <summary>
    /// Dropping the waiting flag keeps a pick made before the view went away from speaking at a
    /// later preview.
    /// </summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        Items?.ItemOptionDidChange -= OnVoicePicked;
        (Request, IsWaitingForCharacterPreviewToGenerate) = (null, false);
    }

    private void OnTileRequested(int index, OptionCompletion? completed)
    {
        if (RequestVoiceOption is not { } request)
        {
            // With nobody to build the tile, the request is still answered, with no tile.
            completed?.Invoke(index, null);
            return;
        }

        request(index, (built, tile) =>
        {
            if (tile.OrNull()?.GetInChildren<VoiceIcon>() is { } icon) Configure(icon, built);
            completed?.Invoke(built, tile);
        });
    }

    private void Configure(VoiceIcon icon, int index)
    {
        (icon.ElementIndex, icon.OnTap) = (index, OnTapItem);
        // The tile of the selected voice counts as remembered as soon as it is built, so its first
        // tap speaks without waiting for a preview.
        if (index == Items?.SelectedObjectIndex) Remember(icon);
    }

    private void Remember(VoiceIcon icon)
    {
        PreviousVoiceButtonPressed = icon;
        // SetColour reaches only bars that exist, so they have to be made first.
        Visualizer?.Initialize();
        Visualizer?.SetColour(icon.Colour);
    }

    // The list also takes a tap beside a tile as a pick, and then the icon has heard nothing.
    private void OnVoicePicked(ICharacterCreatorStepView sender, int index)
    {
        // If the icon has already heard the tap, it is the remembered one by now; passing the pick
        // on would count as a second tap and play too early.
        if (Items?.ItemScroller.SelectedSceneObject?.GetInChildren<VoiceIcon>() is { } icon && icon != PreviousVoiceButtonPressed)
            OnTapItem(icon);
    }

    private void OnTapItem(VoiceIcon icon)
    {
        if (icon == PreviousVoiceButtonPressed)
        {
            PlayVoiceReaction(icon);
            return;
        }

        Remember(icon);
        IsWaitingForCharacterPreviewToGenerate = true;
    }

    private IEnumerator PlayAtEndOfFrame()
    {
        yield return Wait.EndOfFrame;
        // The tile is read only now, so the last one picked within the frame is the one that
        // speaks.
        if (PreviousVoiceButtonPressed is { } icon) PlayVoiceReaction(icon);
    }

    private void PlayVoiceReaction(VoiceIcon icon)
    {
        if (GetVoiceSample?.Invoke(icon.ElementIndex).AudioClip is not { } clip || AudioManager.Instance is not { } audio) return;
        Visualizer?.SetActive(true, clip.Seconds);
        // While the same clip still plays, a tap only renews the dance for the clip's full length;
        // sound and expression do not start again.
        if (AudioPlayer is { IsPlaying: true } player && player.Source.Clip == clip) return;

        m_Sample = new(audio.Play(clip));
        m_CharacterPreviewBehaviour.OrNull()?.TriggerExpression(m_ExpressionKeyword);
    }
}
