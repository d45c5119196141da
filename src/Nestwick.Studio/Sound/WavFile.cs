using System.IO;
using System.Runtime.InteropServices;

namespace Nestwick.Studio.Synthesis;

/// <summary>Keeps clips as plain 16-bit WAV files, which any player can open.</summary>
internal static class WavFile
{
    private const int HeaderSize = 44;
    private const int ChannelsAt = 22;
    private const int SampleRateAt = 24;

    /// <summary>Writes a clip aside and swaps it in, so that a studio running beside this one never reads half a file.</summary>
    public static void Write(string path, SoundClip clip)
    {
        var aside = $"{path}.{Environment.ProcessId}";
        using (var file = File.Create(aside))
        {
            file.Write(HeaderOf(clip));
            file.Write(MemoryMarshal.AsBytes(clip.Samples));
        }

        File.Move(aside, path, overwrite: true);
    }

    /// <summary>Reads what <see cref="Write"/> wrote; null if the file is missing, cut short or of another make.</summary>
    public static SoundClip? Read(string path)
    {
        if (!File.Exists(path) || File.ReadAllBytes(path) is not { Length: >= HeaderSize } bytes) return null;
        var (channels, sampleRate) = (BitConverter.ToInt16(bytes, ChannelsAt), BitConverter.ToInt32(bytes, SampleRateAt));
        if (channels is not (1 or 2) || sampleRate <= 0) return null;
        var clip = new SoundClip([.. MemoryMarshal.Cast<byte, short>(bytes.AsSpan(HeaderSize))], channels, sampleRate);
        return bytes.StartsWith(HeaderOf(clip)) ? clip : null;
    }

    private static byte[] HeaderOf(SoundClip clip)
    {
        const short plainSamples = 1, bitsPerSample = 16;
        const int formatSize = 16;
        var (dataSize, stride) = (clip.Samples.Length * sizeof(short), clip.Channels * sizeof(short));
        var header = new byte[HeaderSize];
        using var writer = new BinaryWriter(new MemoryStream(header));
        writer.Write("RIFF"u8);
        writer.Write(HeaderSize - 8 + dataSize);
        writer.Write("WAVEfmt "u8);
        writer.Write(formatSize);
        writer.Write(plainSamples);
        writer.Write((short)clip.Channels);
        writer.Write(clip.SampleRate);
        writer.Write(clip.SampleRate * stride);
        writer.Write((short)stride);
        writer.Write(bitsPerSample);
        writer.Write("data"u8);
        writer.Write(dataSize);
        return header;
    }
}
