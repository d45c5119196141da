namespace VantoCore
{
    /// <summary>Marks the module of content addressing and delivery.</summary>
    public sealed class SubmoduleInfo : Submodules.SubmoduleInfo;
}

namespace VantoUtils
{
    /// <summary>Marks the module of the small helpers.</summary>
    public sealed class SubmoduleInfo : VantoCore.Submodules.SubmoduleInfo;
}

namespace VantoAudio
{
    /// <summary>Marks the module of sound.</summary>
    public sealed class SubmoduleInfo : VantoCore.Submodules.SubmoduleInfo;
}

namespace VantoLayout
{
    /// <summary>Marks the module of layout.</summary>
    public sealed class SubmoduleInfo : VantoCore.Submodules.SubmoduleInfo;
}

namespace VantoLocalization
{
    /// <summary>Marks the module of languages.</summary>
    public sealed class SubmoduleInfo : VantoCore.Submodules.SubmoduleInfo;
}

namespace VantoPlatform
{
    /// <summary>Marks the module of the platform settings.</summary>
    public sealed class SubmoduleInfo : VantoCore.Submodules.SubmoduleInfo;
}

namespace VantoPhoto
{
    /// <summary>Marks the module of photos.</summary>
    public sealed class SubmoduleInfo : VantoCore.Submodules.SubmoduleInfo;
}

namespace VantoBuild
{
    /// <summary>Marks the module of the build.</summary>
    public sealed class SubmoduleInfo : VantoCore.Submodules.SubmoduleInfo;
}

namespace VantoApp
{
    /// <summary>Marks the module of the app shell.</summary>
    public sealed class SubmoduleInfo : VantoCore.Submodules.SubmoduleInfo;
}
