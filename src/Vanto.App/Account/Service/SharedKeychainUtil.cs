using VantoUtils;

namespace VantoStore;

/// <summary>Keeps the refresh token where the maker's other apps on this device find it: by product line, and as the latest.</summary>
public static class SharedKeychainUtil
{
    /// <summary>The shared file. Its name and key are the same in every app of the family.</summary>
    public const string StorageFileName = "Vanto/storage.dat";

    private const string Group = "Store", Service = "AccountToken", Latest = "latest";

    private static readonly PerRun<byte[]> s_EncryptionKey = new(AESHasher.GetConfiguredKey);
    private static readonly PerRun<AndroidStorageHandler> s_StorageHandler = new(() => new(EncryptionKey, StorageFileName));

    /// <summary>The file's key; empty without a pass phrase in the settings, and then nothing is shared.</summary>
    public static byte[] EncryptionKey => s_EncryptionKey.Value;

    /// <summary>What reads and writes the file.</summary>
    public static AndroidStorageHandler StorageHandler => s_StorageHandler.Value;

    /// <summary>The key of a record.</summary>
    public static string GetFormattedKeyName(string group, string service, string key) =>
        $"{GetFormattedServiceName(group, service)}.{key}";

    /// <summary>What a system's keychain would call a group.</summary>
    public static string GetFormattedAccessGroup(string group) => $"QX7R2TZ9KD.com.vantovanto.{group}";

    /// <summary>What a system's keychain would call a service.</summary>
    public static string GetFormattedServiceName(string group, string service) => $"com.vantovanto.{group}.{service}";

    /// <summary>Shares a token as the latest, and under a product line if one is given.</summary>
    public static void WriteAccountToken(string token, string? productLine)
    {
        var record = PlainJson.Write(new AuthCacheJson { token = token, productLine = productLine });
        if (!string.IsNullOrEmpty(productLine)) WriteToSharedKeychain(Group, Service, productLine, record);
        WriteToSharedKeychain(Group, Service, Latest, record);
    }

    /// <summary>The token of a product line, or with none the latest; null if there is none.</summary>
    public static string? ReadAccountToken(string? productLine)
    {
        var key = string.IsNullOrEmpty(productLine) ? Latest : productLine;
        if (ReadFromSharedKeychain(Group, Service, key, null) is not [_, ..] text) return null;
        if (PlainJson.TryRead(text, out AuthCacheJson record)) return record.token;

        // Not the parser's own exception, which could quote the token.
        Log.Exception(new FormatException($"The shared record \"{key}\" is not JSON."), StoreContext.Store);
        return null;
    }

    /// <summary>Takes a product line's token back, and the latest too if that is the same one.</summary>
    public static void DeleteAccountToken(string? productLine)
    {
        if (string.IsNullOrEmpty(productLine)) return;
        var (own, latest) = (ReadAccountToken(productLine), ReadAccountToken(null));
        DeleteFromSharedKeychain(Group, Service, productLine);
        if (!string.IsNullOrEmpty(own) && own == latest)
        {
            DeleteFromSharedKeychain(Group, Service, Latest);
            return;
        }

        // Another app has signed in since. Our copy of that record would bring the old token back once the app deletes its own.
        Preferences.Delete(GetFormattedKeyName(Group, Service, Latest));
    }

    /// <summary>Deletes nothing, and says so.</summary>
    public static void DeleteAll() =>
        Log.Warning("Deleting everything from the \"shared keychain\" is only possible on Android where we emulate the keychain");

    /// <summary>Stores a record in place of any under its key.</summary>
    public static void WriteToSharedKeychain(string group, string service, string key, string value)
    {
        DeleteFromSharedKeychain(group, service, key);
        StorageHandler.SetStringInStore(GetFormattedKeyName(group, service, key), value);
    }

    /// <summary>The text of a record; null if there is none, whatever default is given.</summary>
    public static string? ReadFromSharedKeychain(string group, string service, string key, string? defaultValue) =>
        StorageHandler.ReadStringFromStore(GetFormattedKeyName(group, service, key));

    /// <summary>Deletes a record if it is there.</summary>
    public static void DeleteFromSharedKeychain(string group, string service, string key)
    {
        var name = GetFormattedKeyName(group, service, key);
        if (StorageHandler.StoreContainsKey(name)) StorageHandler.DeleteStringFromStore(name);
    }

    /// <summary>A shared token, with the product line that wrote it.</summary>
    public sealed class AuthCacheJson
    {
        public string? token;
        public string? productLine;
    }
}
