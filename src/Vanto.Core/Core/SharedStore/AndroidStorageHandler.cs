using System.Globalization;
using System.IO;
using System.Security.Cryptography;
using System.Text.Json;

namespace VantoUtils;

/// <summary>Texts by key in an encrypted file that the maker's apps share, each mirrored, sealed, in the app's own preferences.</summary>
/// <param name="encryptionKey">The 16 bytes of the file's key.</param>
/// <param name="fileName">The file, from the shared folder.</param>
public sealed class AndroidStorageHandler(byte[] encryptionKey, string fileName)
{
    /// <summary>The first of the two permissions without which only the preferences are used.</summary>
    public const string ReadExternalStoragePermission = "android.permission.READ_EXTERNAL_STORAGE";

    /// <summary>The second.</summary>
    public const string WriteExternalStoragePermission = "android.permission.WRITE_EXTERNAL_STORAGE";

    /// <summary>The seconds of game time between two looks for changes to save.</summary>
    public const float SaveInterval = 3f;

    /// <summary>The version that files are marked with.</summary>
    public const int CurrentSerializationVersion = 1;

    private readonly HashSet<string> m_ChangedKeys = [];
    private Dictionary<string, string?> m_Storage = [];
    private string m_ExternalStorageFilePath = "";
    private bool m_IsInitialized, m_IsSupported, m_HasWarned;

    /// <summary>Whether the file is used.</summary>
    public bool IsSupported
    {
        get
        {
            Initialize();
            return m_IsSupported;
        }
    }

    /// <summary>The file's text under a key; else that of the preferences, which the file then gets too; else null.</summary>
    public string? ReadStringFromStore(string key)
    {
        if (DiskStoreContainsKey(key)) return m_Storage[key];
        if (Secrets.Get(key) is not { } mirrored) return null;

        // A value that lay there in clear has just been sealed.
        Preferences.Save();
        m_Storage[key] = mirrored;
        RequestSave(key);
        return mirrored;
    }

    /// <summary>The number under a key, or the default if there is none.</summary>
    public double ReadDoubleFromStore(string key, double defaultValue) => ReadNumber(key, NumberStyles.Float, defaultValue);

    /// <summary>The whole number under a key, or the default if there is none.</summary>
    public int ReadIntFromStore(string key, int defaultValue) => ReadNumber(key, NumberStyles.Integer, defaultValue);

    /// <summary>The flag under a key, or the default if there is none.</summary>
    public bool ReadBoolFromStore(string key, bool defaultValue) =>
        bool.TryParse(ReadStringFromStore(key), out var value) ? value : defaultValue;

    /// <summary>The date under a key: the default if the key is absent, the earliest date of all if it holds something else.</summary>
    public DateTime ReadDateTimeFromStore(string key, DateTime defaultValue) =>
        ReadStringFromStore(key) is { } text ? DateTimeUtil.ToDateTime(text) : defaultValue;

    /// <summary>Stores a text: in the preferences at once, in the file at its next turn.</summary>
    public void SetStringInStore(string key, string value)
    {
        Initialize();
        m_Storage[key] = value;
        Secrets.Set(key, value);
        Preferences.Save();
        RequestSave(key);
    }

    /// <summary>Stores a number, the same in every language.</summary>
    public void WriteDoubleToStore(string key, double value) => SetStringInStore(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>Stores a whole number.</summary>
    public void WriteIntToStore(string key, int value) => SetStringInStore(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>Stores a flag.</summary>
    public void WriteBoolToStore(string key, bool value) => SetStringInStore(key, value.ToString());

    /// <summary>Stores a date, to the second.</summary>
    public void WriteDateTimeToStore(string key, DateTime value) => SetStringInStore(key, DateTimeUtil.ToString(value));

    /// <summary>Forgets a key in both places, and tells whether either had it.</summary>
    public bool DeleteStringFromStore(string key)
    {
        var existed = StoreContainsKey(key);
        if (m_Storage.Remove(key)) RequestSave(key);
        if (!Preferences.Has(key)) return existed;
        Preferences.Delete(key);
        Preferences.Save();
        return true;
    }

    /// <summary>Whether file or preferences hold a key.</summary>
    public bool StoreContainsKey(string key) => DiskStoreContainsKey(key) || AppPrefsStoreContainsKey(key);

    /// <summary>Whether the file holds a key, or will at its next turn.</summary>
    public bool DiskStoreContainsKey(string key)
    {
        Initialize();
        try
        {
            if (m_IsSupported) TryRefresh();
        }
        catch (Exception exception) when (exception.IsFileError())
        {
            // What it held at the last look has to do.
        }

        return m_Storage.ContainsKey(key);
    }

    /// <summary>Whether the preferences hold a key.</summary>
    public bool AppPrefsStoreContainsKey(string key)
    {
        Initialize();
        return Preferences.Has(key);
    }

    /// <summary>Does nothing: what a store has to say may hold a token.</summary>
    public void Log(string message) { }

    /// <inheritdoc cref="Log"/>
    public void LogError(string message) { }

    /// <summary>Other apps of the family write numbers as their user's language does.</summary>
    private T ReadNumber<T>(string key, NumberStyles style, T defaultValue) where T : struct, INumber<T>
    {
        var text = ReadStringFromStore(key);
        return T.TryParse(text, style, CultureInfo.InvariantCulture, out var value)
            || T.TryParse(text, style, CultureInfo.CurrentCulture, out value) ? value : defaultValue;
    }

    private void Initialize()
    {
        if (m_IsInitialized) return;
        m_IsInitialized = true;
        m_IsSupported = AndroidPermissionUtil.IsPermissionGranted(ReadExternalStoragePermission)
            && AndroidPermissionUtil.IsPermissionGranted(WriteExternalStoragePermission)
            && AndroidExternalStorageUtil.IsExternalStorageMounted();
        if (!m_IsSupported) return;

        m_ExternalStorageFilePath = Path.Combine(AndroidExternalStorageUtil.GetExternalPublicDirectory(), fileName);
        if (AndroidStorageSaveWatcher.Instance is not { } watcher) return;
        watcher.Leaving += SaveIfRequested;
        watcher.StartRoutine(SaveRoutine());
    }

    /// <summary>Takes what the file holds by now, under what has changed here since the last save; false if it is damaged.</summary>
    /// <remarks>Other apps write it too: what they have added or deleted must not be undone.</remarks>
    private bool TryRefresh()
    {
        if (ReadFile() is not { } stored) return false;
        foreach (var key in m_ChangedKeys)
        {
            if (m_Storage.TryGetValue(key, out var value)) stored[key] = value;
            else stored.Remove(key);
        }

        m_Storage = stored;
        return true;
    }

    private Dictionary<string, string?>? ReadFile()
    {
        if (!File.Exists(m_ExternalStorageFilePath)) return [];
        try
        {
            var text = AESHasher.Decrypt(encryptionKey, File.ReadAllText(m_ExternalStorageFilePath)).Replace('\0', ' ');
            var data = JsonConvert.DeserializeObject<SerializedJson>(text)?.data;
            return data is null ? null : JsonConvert.DeserializeObject<Dictionary<string, string?>>(data);
        }
        catch (Exception exception) when (exception is FormatException or CryptographicException or JsonException)
        {
            return null;
        }
    }

    private IEnumerator SaveRoutine()
    {
        for (var turn = Wait.Seconds(SaveInterval); ; SaveIfRequested()) yield return turn;
    }

    private void RequestSave(string key)
    {
        m_ChangedKeys.Add(key);

        // The watcher may have spoken already.
        if (m_IsSupported && (GameLoop.IsQuitting || GameLoop.IsPaused)) SaveIfRequested();
    }

    private void SaveIfRequested()
    {
        if (m_ChangedKeys.Count == 0) return;
        try
        {
            // What we cannot read may be whole to the app that wrote it.
            if (!TryRefresh()) SafeFile.SetAside(m_ExternalStorageFilePath);
            var record = new SerializedJson
            {
                createdAt = DateTimeUtil.ToString(FrameClock.LocalNow),
                version = CurrentSerializationVersion * 1.0m,
                data = JsonConvert.SerializeObject(m_Storage),
            };
            SafeFile.WriteText(m_ExternalStorageFilePath, AESHasher.Encrypt(encryptionKey, JsonConvert.SerializeObject(record)));
            m_ChangedKeys.Clear();
        }
        catch (Exception exception) when (exception.IsFileError())
        {
            if (!m_HasWarned) Engine.Log.Warning($"Could not save {fileName}, and will try again: {exception.Message}");
            m_HasWarned = true;
        }
    }

    /// <summary>The plain text of the file.</summary>
    public sealed class SerializedJson
    {
        /// <summary>The local time of the save.</summary>
        public string? createdAt;

        /// <summary>The version of the format. A decimal keeps its ".0" in the text, where a double would lose it.</summary>
        public decimal version;

        /// <summary>The JSON of all keys and texts.</summary>
        public string? data;
    }
}
