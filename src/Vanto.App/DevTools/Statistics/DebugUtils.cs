namespace VantoDebug;

/// <summary>Small helpers of the developers' tools.</summary>
public static class DebugUtils
{
    private static readonly string[] s_Suffixes = ["B", "KB", "MB", "GB", "TB", "PB", "EB"];

    /// <summary>A number of bytes in the largest unit that it fills, like "1.5 KB".</summary>
    public static string ByteFormat(long count)
    {
        var unit = BitOperations.Log2((ulong)Int128.Abs(count)) / 10;
        return Log.Format("{0:0.##} {1}", Math.Round(count / Math.Pow(1024d, unit), 1), s_Suffixes[unit]);
    }
}
