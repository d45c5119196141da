namespace VantoKinlo.Creator;

/// <summary>Carries what a <see cref="RandomKinloCharacterStorageProvider"/> is made from. It installs none by itself.</summary>
public sealed class RegisterRandomKinloStorageProviderOnAwake : Component
{
    [Authored] internal int numCharacters;
    [Authored] internal RandomCharacter? m_RandomCharacter;

    /// <summary>The size of the roster.</summary>
    public int NumCharacters => numCharacters;

    /// <summary>What draws its members.</summary>
    public RandomCharacter? RandomCharacter => m_RandomCharacter;

    protected override void OnAuthored() => numCharacters = 5;
}
