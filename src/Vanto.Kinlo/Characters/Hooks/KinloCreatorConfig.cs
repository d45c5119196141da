namespace VantoKinlo;

/// <summary>What a host tells the creator before opening it.</summary>
public sealed class KinloCreatorConfig
{
    /// <summary>The storage slot that the creator loads and saves.</summary>
    public int SelectedCharacterIndex { get; set; }
}
