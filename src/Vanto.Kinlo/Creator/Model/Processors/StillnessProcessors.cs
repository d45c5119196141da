using VantoKinlo.Rigs;
using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;

namespace VantoKinlo.Creator.Processors;

/// <summary>Keeps the characters on tiles from being animated.</summary>
public sealed class RigDriverOptionProcessor : Component, ICreatorPreviewProcessor
{
    /// <inheritdoc/>
    public void ProcessPreviewCharacter(KinloCharacter character, KinloCharacterDefinition definition) => character.DisableAll<RigDriver>();
}

/// <summary>Keeps the characters on tiles from behaving.</summary>
public sealed class BehaviourPreviewProcessor : Component, ICreatorPreviewProcessor
{
    /// <inheritdoc/>
    public void ProcessPreviewCharacter(KinloCharacter character, KinloCharacterDefinition definition) =>
        character.DisableAll<RigBehaviourDriver>();
}

/// <summary>Keeps also a body that was built for a tile alone from behaving.</summary>
public sealed class BehaviourOptionPostProcessor : Component, ICreatorOptionPostProcessor
{
    /// <inheritdoc/>
    public void PostProcessCharacterOption(KinloCharacter character) => character.DisableAll<RigBehaviourDriver>();
}

/// <summary>Lets what is springy on a tile swing only a little.</summary>
public sealed class RotationLimitProcessor : Component, ICreatorPreviewProcessor
{
    [Authored] internal float m_RotationLimit;

    /// <summary>The widest swing, in degrees.</summary>
    public float RotationLimit => m_RotationLimit;

    /// <inheritdoc/>
    public void ProcessPreviewCharacter(KinloCharacter character, KinloCharacterDefinition definition)
    {
        var springs = character.Object.GetAllInChildren<RotationSpring>(includeInactive: true);
        foreach (var spring in springs) spring.RotationLimit = m_RotationLimit;
    }

    protected override void OnAuthored() => m_RotationLimit = 3f;
}
