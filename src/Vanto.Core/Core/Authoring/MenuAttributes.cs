namespace VantoCore.Menu;

/// <summary>Puts something into the menu of an author's tool.</summary>
[AttributeUsage(AttributeTargets.Method | AttributeTargets.Class, AllowMultiple = true)]
public abstract class MenuAttribute(Type? context, string? path, int sort) : Attribute
{
    /// <summary>The type whose menu it goes into, if not the main one.</summary>
    public Type? Context => context;

    /// <summary>Its place, with slashes between the levels.</summary>
    public string? Path => path;

    /// <summary>Its rank among its neighbours.</summary>
    public int Sort => sort;
}

/// <summary>An entry that calls a method.</summary>
public sealed class ItemAttribute(Type? context, string path, string? hotKey = null, int sort = 0) : MenuAttribute(context, path, sort)
{
    /// <summary>One without a hot key.</summary>
    public ItemAttribute(Type? context, string path, int sort) : this(context, path, null, sort) { }

    /// <summary>One in the main menu.</summary>
    public ItemAttribute(string path, string? hotKey = null, int sort = 0) : this(null, path, hotKey, sort) { }

    /// <summary>One in the main menu, without a hot key.</summary>
    public ItemAttribute(string path, int sort) : this(null, path, null, sort) { }

    /// <summary>The keys that call it too.</summary>
    public string? HotKey => hotKey;
}

/// <summary>An entry that makes an asset of a class.</summary>
public sealed class CreateAssetAttribute(string? path = null, string? assetName = null, int sort = 0) : MenuAttribute(null, path, sort)
{
    /// <summary>One that proposes no name.</summary>
    public CreateAssetAttribute(string path, int sort) : this(path, null, sort) { }

    /// <summary>What the new asset is called.</summary>
    public string? AssetName => assetName;
}

/// <summary>A level of the menu.</summary>
public sealed class FolderAttribute(Type? context, string path, int sort = 0) : MenuAttribute(context, path, sort)
{
    /// <summary>One in the main menu.</summary>
    public FolderAttribute(string path, int sort = 0) : this(null, path, sort) { }
}

/// <summary>A line between entries.</summary>
public sealed class SeparatorAttribute(Type? context, string path, int sort = 0) : MenuAttribute(context, path, sort)
{
    /// <summary>One in the main menu.</summary>
    public SeparatorAttribute(string path, int sort = 0) : this(null, path, sort) { }
}

/// <summary>Marks the method that says whether an entry can be chosen.</summary>
public sealed class ValidationAttribute(Type? context, string path) : MenuAttribute(context, path, 0)
{
    /// <summary>One for the main menu.</summary>
    public ValidationAttribute(string path) : this(null, path) { }
}
