using System.Buffers.Binary;
using System.IO;
using System.Runtime;

namespace Engine;

/// <summary>The runtime's list of the code that the last start ran, which another thread compiles before it is needed.</summary>
/// <remarks>A process has one at a time. The runtime passes over another build's list, but a damaged one can crash it.</remarks>
public sealed class CodeProfile : IDisposable
{
    private readonly string m_Kept, m_Working;

    /// <summary>Begins to compile what is on the list in a folder, and to make a new one.</summary>
    public CodeProfile(string folder)
    {
        m_Kept = Path.Combine(folder, "code.profile");
        m_Working = Path.Combine(folder, $"code-{Environment.ProcessId}.work");
        Try(() =>
        {
            foreach (var leftover in Directory.GetFiles(folder, "code-*.work")) File.Delete(leftover);
            if (File.Exists(m_Kept)) File.WriteAllBytes(m_Working, Unsealed(File.ReadAllBytes(m_Kept)));
        });
        ProfileOptimization.SetProfileRoot(folder);
        ProfileOptimization.StartProfile(Path.GetFileName(m_Working));
        Try(() => File.Delete(m_Working));
    }

    /// <summary>Ends the new list, and keeps it for the next start behind its checksum.</summary>
    public void Dispose()
    {
        ProfileOptimization.StartProfile(null);
        if (!File.Exists(m_Working)) return;
        Try(() =>
        {
            var list = File.ReadAllBytes(m_Working);
            File.Delete(m_Working);
            Span<byte> checksum = stackalloc byte[sizeof(uint)];
            BinaryPrimitives.WriteUInt32LittleEndian(checksum, Checksum.Of(list));
            SafeFile.WriteBytes(m_Kept, [.. checksum, .. list]);
        });
    }

    private static ReadOnlySpan<byte> Unsealed(ReadOnlySpan<byte> file) =>
        BinaryPrimitives.TryReadUInt32LittleEndian(file, out var checksum) && checksum == Checksum.Of(file[sizeof(uint)..])
            ? file[sizeof(uint)..]
            : throw new IOException("It is damaged.");

    private static void Try(Action work)
    {
        try
        {
            work();
        }
        catch (Exception exception) when (exception.IsFileError())
        {
            Log.Info($"Doing without the code profile. {exception.Message}");
        }
    }
}
