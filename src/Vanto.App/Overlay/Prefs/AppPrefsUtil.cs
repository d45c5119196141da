namespace VantoStore;

/// <summary>Gives the keys of the overlay's stored preferences the prefix of the app.</summary>
public static class AppPrefsUtil
{
    private const string DefaultPrefix = "VantoStore";

    private static readonly PerRun<string?> s_CustomPrefix = new();

    /// <summary>Sets the prefix; the first one that is not empty stays for good.</summary>
    public static void SetAppPrefsPrefix(string? prefix) => s_CustomPrefix.Value ??= prefix is "" ? null : prefix;

    /// <summary>Puts the prefix in the place of "{0}".</summary>
    public static string AppendAppPrefsPrefix(string keyPattern) => keyPattern.Replace("{0}", s_CustomPrefix.Value ?? DefaultPrefix);
}
