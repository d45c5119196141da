using VantoKinlo.Content;
using VantoKinlo.Creator.Views;
using VantoKinlo.Identifiers;
using VantoKinlo.Rigs;
using VantoPlayset.Rigs;

namespace VantoKinlo.Creator;

/// <summary>The logic of the list of voices: which the present body has, their icons, and their samples.</summary>
public sealed class VoiceSubcontroller : StepSubcontroller
{
    [Authored] internal CharacterPropertyIdentifierInfo? m_VoiceProperty;
    [Authored] internal RigVoiceOptionConfig[] m_RigVoiceOptionConfigs = [];

    private readonly List<SceneObject> m_RequestedVoiceOptions = [];
    private Dictionary<string, RigVoiceOptionConfig>? m_RigVoiceOptionConfigMap;

    /// <summary>The view is to fill its list and select a voice.</summary>
    public event Action<CreatorOptionDetail[], int>? InitializeViewVoiceOptions;

    /// <summary>The view is to empty its list.</summary>
    public event Action? ClearViewVoiceOptions;

    /// <summary>The view is to select a voice, animated or not.</summary>
    public event Action<int, bool>? SelectViewVoiceOption;

    /// <summary>Whether the view has the voices for the present body.</summary>
    public bool AreVoicesInitialized { get; private set; }

    /// <summary>The property that names a character's voice.</summary>
    public CharacterPropertyIdentifierInfo? VoiceProperty => m_VoiceProperty;

    private RigVoiceOptionConfig CurrentRig =>
        (m_RigVoiceOptionConfigMap ??= m_RigVoiceOptionConfigs.MapById(static config => config.Rig?.Identifier))
        .GetValueOrDefault(CurrentRigIdentifier ?? "");

    private int BestVoiceIndex => CharacterCreator.CharacterDefinition.PropertyValue(m_VoiceProperty?.Identifier) is { } voiceId
        ? Array.FindIndex(CurrentRig.VoiceOptionConfigs, option => option.VoiceInfo?.Identifier == voiceId)
        : -1;

    /// <summary>The voice of an option, if there is one.</summary>
    public VoiceInfo? GetVoiceInfo(int index) => CurrentRig.VoiceOptionConfigs.ElementAtOrDefault(index).VoiceInfo;

    /// <summary>What a voice says for one of the sample expressions, picked by chance; the default value for nothing.</summary>
    public AudioClipWithVolume GetVoiceSample(int index) =>
        GetVoiceInfo(index) is { } voice && CurrentRig.SampleExpressions is { Length: > 0 } expressions
        && voice.GetVoiceovers(expressions[Dice.Range(0, expressions.Length)]) is [var first, ..]
            ? first
            : default;

    /// <summary>Answers at once with a new icon, or with none for an index outside the list.</summary>
    public void OnViewDidRequestVoiceOption(int index, OptionCompletion? completed)
    {
        if (completed is null) return;
        var icon = CharacterCreatorUtil.Duplicate(CurrentRig.VoiceOptionConfigs.ElementAtOrDefault(index).IconTemplate, Transform);
        if (icon is not null) m_RequestedVoiceOptions.Add(icon);
        completed(index, icon);
    }

    public override void OnViewWillShow(ICharacterCreatorStepView view)
    {
        if (CharacterCreator.CharacterPreview is not null)
        {
            OnNewRig(CharacterCreator.CharacterDefinition);
            InitializeOptions();
        }
        IsActiveEditingStep = true;
        if (AreVoicesInitialized && BestVoiceIndex is >= 0 and var best) SelectViewVoiceOption?.Invoke(best, false);
    }

    public override void OnNewRig(KinloCharacterDefinition? definition)
    {
        ClearViewVoiceOptions?.Invoke();
        m_RequestedVoiceOptions.ForEach(CharacterCreatorUtil.Destroy);
        m_RequestedVoiceOptions.Clear();
        AreVoicesInitialized = false;
        base.OnNewRig(definition);
    }

    public override void OnCharacterPreviewGenerated(KinloCharacter? character)
    {
        if (character.IsAlive() && IsActiveEditingStep && !AreVoicesInitialized) InitializeOptions();
    }

    private void InitializeOptions()
    {
        InitializeViewVoiceOptions?.Invoke(new CreatorOptionDetail[CurrentRig.VoiceOptionConfigs.Length], BestVoiceIndex);
        AreVoicesInitialized = true;
    }

    /// <summary>The voices for one body.</summary>
    public struct RigVoiceOptionConfig
    {
        [Authored] internal PartInfo? m_Rig;
        [Authored] internal VoiceOptionConfig[]? m_VoiceOptionConfigs;
        [Authored] internal FaceExpression?[]? m_SampleExpressions;

        /// <summary>The body.</summary>
        public readonly PartInfo? Rig => m_Rig;

        /// <summary>Its voices.</summary>
        public readonly VoiceOptionConfig[] VoiceOptionConfigs => m_VoiceOptionConfigs ?? [];

        /// <summary>The expressions whose sounds serve as samples.</summary>
        public readonly FaceExpression?[] SampleExpressions => m_SampleExpressions ?? [];
    }

    /// <summary>One voice on offer.</summary>
    public struct VoiceOptionConfig
    {
        [Authored] internal VoiceInfo? m_VoiceInfo;
        [Authored] internal SceneObject? m_IconTemplate;

        /// <summary>The voice.</summary>
        public readonly VoiceInfo? VoiceInfo => m_VoiceInfo;

        /// <summary>The template of its tile.</summary>
        public readonly SceneObject? IconTemplate => m_IconTemplate;
    }
}
