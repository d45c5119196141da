using VantoKinlo.Content;
using VantoKinlo.Identifiers;
using VantoKinlo.Rigs.PostProcessors;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;

namespace VantoKinlo.Rigs;

/// <summary>Gives a body's behaviours copies of their expressions, which sound in the character's voice.</summary>
public sealed class VoiceApplier : Component, IKinloCharacterFactoryPostProcessor
{
    private const string Suffix = " (Replacement)";

    [Authored] internal CharacterPropertyIdentifierInfo? m_VoicePropertyIdentifier;
    [Authored] internal FaceBehaviour?[] m_FaceBehaviours = [];
    [Authored] internal LookBehaviour?[] m_LookBehaviours = [];
    private readonly Dictionary<string, FaceExpressionReplacement> m_Replacements = [];
    private IKinloProperty<IVoice>? m_VoiceProperty;

    /// <summary>Names the property that is followed.</summary>
    public CharacterPropertyIdentifierInfo? VoicePropertyIdentifier => m_VoicePropertyIdentifier.OrNull();

    /// <summary>The behaviours whose lists of expressions are replaced.</summary>
    public FaceBehaviour?[] FaceBehaviours { get => m_FaceBehaviours; set => m_FaceBehaviours = value; }

    /// <summary>The behaviours whose hungry and looking expressions are replaced.</summary>
    public LookBehaviour?[] LookBehaviours { get => m_LookBehaviours; set => m_LookBehaviours = value; }

    /// <summary>The copies, by the names of their originals.</summary>
    public IReadOnlyDictionary<string, FaceExpressionReplacement> FaceExpressionReplacements => m_Replacements;

    /// <summary>The nearest property above it that has the wanted name.</summary>
    public IKinloProperty<IVoice>? VoiceProperty =>
        m_VoiceProperty = m_VoiceProperty.OrNull() ?? KinloProperty<IVoice>.Above(this, VoicePropertyIdentifier?.Identifier);

    public void OnAssemblyWillComplete(KinloCharacter character) => ApplyVoice();

    /// <summary>Answers a change of voice.</summary>
    public void OnVoiceDidChange(IKinloProperty<IVoice> property) => ApplyVoice();

    /// <summary>Has the expressions sound in the present voice; without one, all stays as it is.</summary>
    public void ApplyVoice()
    {
        if (VoiceProperty?.TypedValue is not { } voice) return;
        foreach (var original in voice.FaceExpressions)
        {
            if (m_Replacements.ContainsKey(original.Name)) continue;
            var copy = original.Copy();
            copy.Name += Suffix;
            m_Replacements[original.Name] = new(original, copy);
        }

        // In place: a behaviour that is given a new list passes over the first expression in it.
        foreach (var behaviour in m_FaceBehaviours)
        {
            var expressions = behaviour.OrNull()?.Expressions ?? [];
            for (var i = 0; i < expressions.Length; i++) expressions[i] = Replaced(expressions[i]);
        }
        foreach (var look in m_LookBehaviours)
        {
            look?.HungryExpression = Replaced(look.HungryExpression);
            look?.LookingExpression = Replaced(look.LookingExpression);
        }
        foreach (var (original, copy) in m_Replacements.Values) copy.Voiceovers = voice.GetVoiceovers(original);
    }

    protected override void OnAuthored()
    {
        m_FaceBehaviours = [.. Object.GetAllInChildren<FaceBehaviour>(includeInactive: true)];
        m_LookBehaviours = [.. Object.GetAllInChildren<LookBehaviour>(includeInactive: true)];
    }

    protected override void OnEnabled()
    {
        ApplyVoice();
        m_VoiceProperty?.TypedValueDidChange += OnVoiceDidChange;
    }

    protected override void OnDisabled() => m_VoiceProperty?.TypedValueDidChange -= OnVoiceDidChange;

    protected override void OnDestroyed()
    {
        foreach (var (_, copy) in m_Replacements.Values) copy.Destroy();
        m_Replacements.Clear();
    }

    /// <summary>A clone of a rig starts with the copies of its source, and must not go on speaking with that one's voice.</summary>
    private FaceExpression? Replaced(FaceExpression? expression) =>
        expression is not null && m_Replacements.TryGetValue(expression.Name.Replace(Suffix, ""), out var pair)
            ? pair.Replacement
            : expression;

    /// <summary>An expression, and the copy that stands in for it.</summary>
    public readonly record struct FaceExpressionReplacement(FaceExpression Original, FaceExpression Replacement);
}
