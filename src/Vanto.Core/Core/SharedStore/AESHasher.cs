using System.Security.Cryptography;
using System.Text;
using VantoPlatform;

namespace VantoUtils;

/// <summary>The key and the cipher of the file that the maker's apps share.</summary>
/// <remarks>Weak by today's measure (the key is also the vector), and fixed by the other apps. For anything new, use Secrets.</remarks>
public static class AESHasher
{
    private const int KeySize = 16, Iterations = 1000, ShortestSalt = 8;

    /// <summary>Whether the settings hold a pass phrase and a salt that make a key.</summary>
    public static bool HasConfiguredKey =>
        ServiceSettings.Current is { PassPhrase.Length: > 0 } settings && Encoding.UTF8.GetByteCount(settings.Salt) >= ShortestSalt;

    /// <summary>The key that the settings make; no bytes if they make none, in which case no store touches a file.</summary>
    public static byte[] GetConfiguredKey() =>
        HasConfiguredKey ? GetHashKey(ServiceSettings.Current.PassPhrase, ServiceSettings.Current.Salt) : [];

    /// <summary>Derives the 16 bytes of a key.</summary>
    public static byte[] GetHashKey(string passPhrase, string salt)
    {
        var saltBytes = Encoding.UTF8.GetBytes(salt);
        if (saltBytes.Length < ShortestSalt) throw new ArgumentException($"A salt has at least {ShortestSalt} bytes.", nameof(salt));
        return Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(passPhrase), saltBytes, Iterations, HashAlgorithmName.SHA1, KeySize);
    }

    /// <summary>Encrypts bytes, filling the last block with zeros.</summary>
    public static byte[] Encrypt(byte[] key, byte[] bytes)
    {
        using var cipher = CipherOf(key);
        return cipher.EncryptCbc(bytes, key, PaddingMode.Zeros);
    }

    /// <summary>Encrypts a text into Base64.</summary>
    public static string Encrypt(byte[] key, string text) => Convert.ToBase64String(Encrypt(key, Encoding.UTF8.GetBytes(text)));

    /// <summary>Decrypts bytes; the zeros at their end stay.</summary>
    public static byte[] Decrypt(byte[] key, byte[] bytes)
    {
        using var cipher = CipherOf(key);
        return cipher.DecryptCbc(bytes, key, PaddingMode.None);
    }

    /// <summary>Decrypts Base64 into a text, which may end in NUL characters.</summary>
    public static string Decrypt(byte[] key, string text) => Encoding.UTF8.GetString(Decrypt(key, Convert.FromBase64String(text)));

    private static Aes CipherOf(byte[] key)
    {
        var cipher = Aes.Create();
        cipher.Key = key;
        return cipher;
    }
}
