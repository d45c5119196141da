/*
 * Loads the voice that belongs to an id, stores it and then raises the change, so that followers
 * such as VoiceApplier read the new voice from TypedValue.
 */
using VantoKinlo.Content;
using VantoKinlo.Identifiers;
using VantoKinlo.Utils;

namespace VantoKinlo.Rigs;

/// <summary>Holds a character's chosen voice.</summary>
public sealed class VoiceKinloCharacterProperty : KinloProperty<IVoice>, IKinloCharacterProperty<IVoice>
{
    [Authored] internal CharacterPropertyIdentifierInfo? m_PropertyIdentifier;
    [Authored] internal VoiceInfo? m_Voice;

    /// <summary>The voice; setting it tells nobody.</summary>
    public VoiceInfo? Voice { get => m_Voice.OrNull(); set => m_Voice = value; }

    public override string? PropertyName => m_PropertyIdentifier.OrNull()?.Identifier;

    public override string? PropertyValue => Voice?.Identifier;

    public override IVoice? TypedValue => Voice;

    private protected override IEnumerator ApplyValue(string? value)
    {
        var load = new Completion<VoiceInfo>(done => KinloAssetCatalog.Load(value, done));
        yield return load;
        // Loading may span frames, so the value is checked again afterwards; a result that is no
        // longer wanted never reaches Voice.
        if (!IsStillWanted(value)) yield break;
        // A null value means no voice and is no error. After a failed load the code still goes on,
        // and Voice becomes null.
        if (value is not null && load.Result is null)
            Log.Error($"Could not load voice.  Voice ID:{value}, Property:{PropertyName}, Part:{Object.Name}", this);
        if (load.Result == Voice) yield break;
        Voice = load.Result;
        RaiseChange();
    }
}
