namespace VantoSignalFlow;

/// <summary>Tells whoever listens that something has happened.</summary>
public interface ISignalProvider
{
    /// <summary>Raised when it has.</summary>
    event Action? Signal;
}
