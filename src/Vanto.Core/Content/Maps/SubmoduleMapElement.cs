namespace VantoCore.Submodules;

/// <summary>One module of the game.</summary>
public struct SubmoduleMapElement
{
    /// <summary>What the module is called.</summary>
    [Authored] public string? SubmoduleName;

    /// <summary>The folder with which the paths of all its assets begin.</summary>
    [Authored] public string? SubmodulePath;

    /// <summary>The full name of its marker class.</summary>
    [Authored] public string? SubmoduleType;
}
