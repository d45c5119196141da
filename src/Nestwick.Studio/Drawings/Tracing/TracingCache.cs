using System.IO;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using VantoVectorGraphics;

namespace Nestwick.Studio;

/// <summary>Keeps one file for each traced drawing, good for as long as neither the drawing nor the tracing code changes.</summary>
internal sealed class TracingCache(string folder)
{
    // A hash of the sources that shape a tracing: one of the assemblies would change with every edit of a scene.
    private static readonly byte[] s_CodeHash = Encoding.UTF8.GetBytes(BuildNotes.Get("TracingCode"));

    /// <summary>What was stored for this very content; null when there is nothing, or something stale or damaged.</summary>
    public Tracing? Find(string name, byte[] svg)
    {
        if (!File.Exists(FileOf(name))) return null;
        var stored = File.ReadAllBytes(FileOf(name));
        var length = stored.Length - SHA256.HashSizeInBytes;
        if (length < 0 || !stored.AsSpan(length).SequenceEqual(Seal(svg, stored.AsSpan(0, length)))) return null;

        using var reader = new BinaryReader(new MemoryStream(stored));
        return new Tracing(
            Many(() => new TracedGroup(
                reader.ReadString(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadBoolean(), Block<Matrix2D>()[0],
                Many(() => (reader.ReadString(), reader.ReadString())).ToDictionary())),
            Many(() => new TracedRun(reader.ReadInt32(), Block<Vector2>(), Block<Rgba32>(), Block<int>())));

        List<T> Many<T>(Func<T> read) => [.. Enumerable.Range(0, reader.ReadInt32()).Select(_ => read())];

        List<T> Block<T>() where T : unmanaged => [.. MemoryMarshal.Cast<byte, T>(reader.ReadBytes(reader.ReadInt32()))];
    }

    /// <summary>Stores a tracing in place of what was there under its name.</summary>
    public void Store(string name, byte[] svg, Tracing tracing)
    {
        var body = new MemoryStream();
        using var writer = new BinaryWriter(body);
        writer.Write(tracing.Groups.Count);
        foreach (var group in tracing.Groups)
        {
            writer.Write(group.Name);
            writer.Write(group.Parent);
            writer.Write(group.Line);
            writer.Write(group.IsHidden);
            Block([group.ToScene]);
            writer.Write(group.Data.Count);
            foreach (var (key, value) in group.Data)
            {
                writer.Write(key);
                writer.Write(value);
            }
        }

        writer.Write(tracing.Runs.Count);
        foreach (var run in tracing.Runs)
        {
            writer.Write(run.Group);
            Block(run.Positions);
            Block(run.Colors);
            Block(run.Indices);
        }

        writer.Write(Seal(svg, body.ToArray()));

        // Written aside, since a build and a test run may be at the same file.
        var aside = Path.Combine(Directory.CreateDirectory(folder).FullName, Path.GetRandomFileName());
        File.WriteAllBytes(aside, body.ToArray());
        File.Move(aside, FileOf(name), overwrite: true);

        void Block<T>(List<T> values) where T : unmanaged
        {
            var bytes = MemoryMarshal.AsBytes(CollectionsMarshal.AsSpan(values));
            writer.Write(bytes.Length);
            writer.Write(bytes);
        }
    }

    private static byte[] Seal(byte[] svg, ReadOnlySpan<byte> body) => SHA256.HashData([.. s_CodeHash, .. svg, .. body]);

    private string FileOf(string name) => Path.Combine(folder, name.Replace('/', '.') + ".tracing");
}
