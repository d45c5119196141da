using System.IO;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What the game runs on. Headless, it is the same made-up device on every machine.</summary>
public sealed record DeviceFacts
{
    private static readonly PerRun<DeviceFacts> s_Current = new(() => Host.IsSandboxed ? new() : OfThisMachine());

    /// <summary>The facts of the present run.</summary>
    public static ref DeviceFacts Current => ref s_Current.Value;

    /// <summary>What the owner calls the device.</summary>
    public string Name { get; init; } = "Headless";

    /// <summary>The class of the device.</summary>
    public string Kind { get; init; } = "Desktop";

    /// <summary>The make of the device.</summary>
    public string Model { get; init; } = "Headless";

    /// <summary>The plain name of the operating system, like "Linux".</summary>
    public string SystemKind { get; init; } = "None";

    /// <summary>The name and version of the operating system.</summary>
    public string SystemName { get; init; } = "None";

    /// <summary>The processor's instruction set.</summary>
    public string Architecture { get; init; } = "None";

    /// <summary>The bytes of memory.</summary>
    public long TotalMemory { get; init; } = 4L << 30;

    /// <summary>Stays the same for this user of this device, and is drawn by chance, so that it tells nothing about either.</summary>
    public string UniqueId { get => field ??= StoredId(); init; }

    /// <summary>Whether the device feels how it is shaken.</summary>
    public bool HasAccelerometer { get; init; }

    /// <summary>Whether the device feels how it is turned.</summary>
    public bool HasGyroscope { get; init; }

    /// <summary>Whether the device knows where it is.</summary>
    public bool HasLocation { get; init; }

    /// <summary>Whether the device can vibrate.</summary>
    public bool HasVibration { get; init; }

    /// <summary>Whether a sound card is playing at this moment; the window opens it after its first frame.</summary>
    public static bool HasSound => SoundSystem.HasCard;

    internal static DeviceFacts OfThisMachine() => new()
    {
        Name = Environment.MachineName,
        Model = OperatingSystem.IsMacOS() ? "Mac" : OperatingSystem.IsWindows() ? "Windows PC" : "Linux PC",
        SystemKind = OperatingSystem.IsMacOS() ? "macOS" : OperatingSystem.IsWindows() ? "Windows" : "Linux",
        SystemName = RuntimeInformation.OSDescription,
        Architecture = RuntimeInformation.OSArchitecture.ToString(),
        TotalMemory = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes,
    };

    private static string StoredId()
    {
        var (path, id) = (Path.Combine(AppFolders.Shared, "device-id"), Guid.NewGuid().ToString("N"));
        try
        {
            if (File.Exists(path) && Guid.TryParse(File.ReadAllText(path), out var stored)) return stored.ToString("N");
            SafeFile.WriteText(path, id);
        }
        catch (Exception exception) when (exception.IsFileError())
        {
            Log.Warning($"Could not keep the device's identifier: {exception.Message}");
        }

        return id;
    }
}
