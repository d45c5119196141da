namespace VantoKinlo;

/// <summary>Where a host connects the playset and the character creator. Without its hooks, neither shows a way to the other.</summary>
public static class KinloProjectConfig
{
    private static readonly PerRun<Func<bool>?> s_NavigateToKinloScene = new();
    private static readonly PerRun<Func<bool>?> s_ExitCreator = new();
    private static readonly PerRun<Action<KinloCharacterDefinition?>?> s_CharacterEdited = new();
    private static readonly PerRun<KinloCreatorConfig?> s_CreatorConfig = new();

    /// <summary>Raised at each change of the creator's character.</summary>
    public static event Action<KinloCharacterDefinition?>? OnCharacterEdited
    {
        add => s_CharacterEdited.Value += value;
        remove => s_CharacterEdited.Value -= value;
    }

    /// <summary>Opens the creator, and tells whether it has begun to.</summary>
    public static ref Func<bool>? NavigateToKinloScene => ref s_NavigateToKinloScene.Value;

    /// <summary>Leaves the creator, and tells whether it has begun to.</summary>
    public static ref Func<bool>? ExitCreator => ref s_ExitCreator.Value;

    /// <summary>What the creator starts with; made anew whenever there is none.</summary>
    [System.Diagnostics.CodeAnalysis.AllowNull]
    public static KinloCreatorConfig CreatorConfig
    {
        get => s_CreatorConfig.Value ??= new();
        set => s_CreatorConfig.Value = value;
    }

    /// <summary>Tells the host that the creator's character has changed.</summary>
    public static void NotifyCharacterEdited(KinloCharacterDefinition? newDefinition) => s_CharacterEdited.Value?.Invoke(newDefinition);
}
