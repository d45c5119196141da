namespace VantoCore.Submodules;

/// <summary>A settings asset whose own class names a module in the <see cref="SubmoduleMap"/>.</summary>
public abstract class SubmoduleInfo : Asset
{
    /// <summary>What the module is called; null if the map does not list it.</summary>
    public string? SubmoduleName => SubmoduleMap.GetSubmoduleName(GetType());

    /// <summary>The folder with which the paths of the module's assets begin; null if the map does not list it.</summary>
    public string? SubmodulePath => SubmoduleMap.GetSubmodulePath(GetType());
}
