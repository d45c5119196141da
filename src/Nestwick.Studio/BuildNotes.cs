using System.Reflection;

namespace Nestwick.Studio;

/// <summary>What the project file tells the studio: where its folders are, and hashes of its sources.</summary>
internal static class BuildNotes
{
    /// <summary>The value of one "AssemblyMetadata" item.</summary>
    public static string Get(string key) =>
        typeof(BuildNotes).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().FirstOrDefault(note => note.Key == key)?.Value
        ?? throw new InvalidOperationException($"The studio's project file gives no \"{key}\".");
}
