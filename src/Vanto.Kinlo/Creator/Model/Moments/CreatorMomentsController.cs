using VantoKinlo.Storage;
using VantoMoments;

namespace VantoKinlo.Creator;

/// <summary>Decides whether a saved character is worth a moment, by a copy of it as it was at its last one, and records that.</summary>
public sealed class CreatorMomentsController : Component
{
    /// <summary>The folder of those copies.</summary>
    public const string StorageFolderName = "MomentsCharacters";

    private static readonly PerRun<IKinloStorageProvider?> s_StorageProvider = new();

    [Authored] internal int m_MinimumIntervalMinutes;
    [Authored] internal int m_MinimumChangeScore;
    [Authored] internal bool m_AlwaysTriggerOnNewCharacter;
    [Authored] internal int m_RigChangeScore;
    [Authored] internal List<SlotGroupScore> m_SlotChangeScores = [];
    [Authored] internal CharacterCreatorController? m_CharacterCreator;
    [Authored] internal CreatorMomentCapturer? m_MomentCapturer;

    /// <summary>Where the copies are kept.</summary>
    public static IKinloStorageProvider StorageProvider
    {
        get => s_StorageProvider.Value ??= new LocalKinloStorageProvider(StorageFolderName);
        set => s_StorageProvider.Value = value;
    }

    /// <summary>How long a slot has to wait between two moments.</summary>
    public int MinimumIntervalMinutes => m_MinimumIntervalMinutes;

    /// <summary>How much a character has to change between two moments.</summary>
    public int MinimumChangeScore => m_MinimumChangeScore;

    /// <summary>Whether a slot that never had a moment gets one in any case.</summary>
    public bool AlwaysTriggerOnNewCharacter => m_AlwaysTriggerOnNewCharacter;

    /// <summary>What another body counts.</summary>
    public int RigChangeScore => m_RigChangeScore;

    /// <summary>What other parts count.</summary>
    public IReadOnlyList<SlotGroupScore> SlotChangeScores => m_SlotChangeScores;

    /// <summary>The editing service.</summary>
    public CharacterCreatorController? CharacterCreator => m_CharacterCreator.OrNull();

    /// <summary>What takes the picture; without it, moments have none.</summary>
    public CreatorMomentCapturer? MomentCapturer => m_MomentCapturer.OrNull();

    /// <summary>Whether a character counts as new, given the copy from its last moment.</summary>
    public static bool IsNewCharacter(KinloCharacterDefinition? lastDefinition) => lastDefinition is null;

    /// <summary>Forgets all moments, so that every character counts as new.</summary>
    public static void ClearHistory()
    {
        for (var slot = 0; slot < CharacterCreatorUtil.SlotCount; slot++)
        {
            CharacterCreatorUtil.ClearMomentLastSaveDateTime(slot);
            StorageProvider.Delete(slot, null);
        }
    }

    /// <summary>Makes a moment of the selected slot if one is due, and tells whether it did. It always calls back.</summary>
    public void DoMomentCheck(Action<bool>? completed)
    {
        if (CharacterCreator is not { } creator)
        {
            completed?.Invoke(false);
            return;
        }
        var (definition, slot) = (creator.CharacterDefinition, KinloProjectConfig.CreatorConfig.SelectedCharacterIndex);
        StorageProvider.Load(slot, last =>
        {
            var preview = creator.CharacterPreview?.Object;
            var config = new MomentCaptureConfig(preview, definition, last.Character.Definition, slot, () => completed?.Invoke(true));
            if (!ShouldMakeMoment(creator, config)) completed?.Invoke(false);
            else if (MomentCapturer is { } capturer) capturer.CaptureCharacter(preview, picture => Record(config, picture));
            else Record(config, null);
        });
    }

    protected override void OnAuthored()
    {
        m_MinimumIntervalMinutes = 15;
        m_MinimumChangeScore = 100;
        m_AlwaysTriggerOnNewCharacter = true;
        m_RigChangeScore = 100;
    }

    private static void Record(MomentCaptureConfig config, Texture? picture)
    {
        // The way out of the creator waits for this, and must not hang on a keepsake.
        Guarded.Run(() =>
        {
            var activityType = IsNewCharacter(config.LastDefinition) ? "kinlo-character-new" : "kinlo-character-edit";
            var moment = Moment.Create(MomentsAdaptor.GetCurrentTopicId(), activityType, $"character-creator-{config.CharacterIndex}");
            (picture is null ? moment : moment.AddImage(picture)).Save();
        });
        StorageProvider.Save(new(config.CharacterIndex, new(config.Definition)), result =>
        {
            if (result.IsSuccessful) CharacterCreatorUtil.UpdateMomentLastSaveDateTime(config.CharacterIndex);
            config.Completed();
        });
    }

    private bool ShouldMakeMoment(CharacterCreatorController creator, MomentCaptureConfig config)
    {
        if (IsNewCharacter(config.LastDefinition) && m_AlwaysTriggerOnNewCharacter) return true;
        var sinceLast = FrameClock.LocalNow - CharacterCreatorUtil.GetMomentLastSaveDateTime(config.CharacterIndex);
        var (last, current) = (creator.GetCharacterPart(config.LastDefinition), creator.GetCharacterPart(config.Definition));
        return sinceLast.TotalMinutes >= m_MinimumIntervalMinutes
            && ChangeScore.Between(last, current, m_RigChangeScore, m_SlotChangeScores) >= m_MinimumChangeScore;
    }

    private readonly record struct MomentCaptureConfig(
        SceneObject? PreviewCharacter,
        KinloCharacterDefinition Definition,
        KinloCharacterDefinition? LastDefinition,
        int CharacterIndex,
        Action Completed);
}
