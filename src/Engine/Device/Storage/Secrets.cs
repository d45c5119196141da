using System.IO;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>Texts that lie sealed in the <see cref="Preferences"/>, under a key file that only this user can read.</summary>
/// <remarks>That guards preferences which were copied elsewhere. It does not guard against the user's own programs.</remarks>
public static class Secrets
{
    private const string Mark = "sealed:";
    private const int KeySize = 32, NonceSize = 12, TagSize = 16;

    private static readonly PerRun<byte[]?> s_Key = new();

    private static string KeyFile => Path.Combine(AppFolders.Data, "secrets.key");

    /// <summary>The text under a preference key; null if there is none, or it or the key file is damaged or lost.</summary>
    /// <remarks>A text that lies there in clear, from before it was a secret, is sealed on the way.</remarks>
    public static string? Get(string key)
    {
        if (!Preferences.Has(key)) return null;
        var stored = Preferences.GetText(key);
        if (stored.StartsWith(Mark, StringComparison.Ordinal)) return Open(key, stored[Mark.Length..]);
        Set(key, stored);
        return stored;
    }

    /// <summary>Stores a text, or with null forgets it. If there can be no key file it warns, forgets the key, and returns false.</summary>
    public static bool Set(string key, string? text)
    {
        if (text is null || Key(mayCreate: true) is not { } secret)
        {
            Preferences.Delete(key);
            return text is null;
        }

        var clear = Encoding.UTF8.GetBytes(text);
        var box = new byte[NonceSize + TagSize + clear.Length].AsSpan();
        RandomNumberGenerator.Fill(box[..NonceSize]);
        using var cipher = new AesGcm(secret, TagSize);
        cipher.Encrypt(box[..NonceSize], clear, box[(NonceSize + TagSize)..], box.Slice(NonceSize, TagSize), Encoding.UTF8.GetBytes(key));
        Preferences.SetText(key, Mark + Convert.ToBase64String(box));
        return true;
    }

    private static string? Open(string key, string sealedText)
    {
        var box = new byte[sealedText.Length].AsSpan();
        if (!Convert.TryFromBase64String(sealedText, box, out var length) || length < NonceSize + TagSize) return null;
        if (Key(mayCreate: false) is not { } secret) return null;
        try
        {
            var clear = new byte[length - NonceSize - TagSize];
            using var cipher = new AesGcm(secret, TagSize);
            cipher.Decrypt(
                box[..NonceSize], box[(NonceSize + TagSize)..length], box.Slice(NonceSize, TagSize), clear, Encoding.UTF8.GetBytes(key));
            return Encoding.UTF8.GetString(clear);
        }
        catch (CryptographicException)
        {
            return null;
        }
    }

    private static byte[]? Key(bool mayCreate)
    {
        try
        {
            return s_Key.Value ??= ReadKey() ?? (mayCreate ? CreateKey() : null);
        }
        catch (Exception exception) when (exception is CryptographicException || exception.IsFileError())
        {
            Log.Warning($"Could not use the key file {KeyFile}: {exception.Message}");
            return null;
        }
    }

    private static byte[]? ReadKey()
    {
        if (!File.Exists(KeyFile)) return null;
        try
        {
            var key = File.ReadAllBytes(KeyFile);
            if (OperatingSystem.IsWindows()) key = ProtectedData.Unprotect(key, null, DataProtectionScope.CurrentUser);
            return key.Length == KeySize ? key : null;
        }
        catch (CryptographicException)
        {
            return null;
        }
    }

    private static byte[] CreateKey()
    {
        if (File.Exists(KeyFile)) SafeFile.SetAside(KeyFile);
        var key = RandomNumberGenerator.GetBytes(KeySize);
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using var file = new FileStream(KeyFile, options);
        file.Write(OperatingSystem.IsWindows() ? ProtectedData.Protect(key, null, DataProtectionScope.CurrentUser) : key);
        file.FlushToDisk();
        return key;
    }
}
