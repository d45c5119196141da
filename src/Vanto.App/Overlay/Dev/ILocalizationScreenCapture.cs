namespace VantoStore.Dev;

/// <summary>Writes what a cycle through all views leaves behind.</summary>
public interface ILocalizationScreenCapture
{
    /// <summary>The folder for that.</summary>
    string FilePath { get; }

    /// <summary>Runs before the cycle.</summary>
    void InitializeCapture();

    /// <summary>Runs after it.</summary>
    void CompleteCapture();
}
