namespace VantoPolygon;

/// <summary>Ends a job that a hostile drawing would keep busy, by counting its work: the same input fails on every machine.</summary>
internal static class WorkLimit
{
    /// <summary>The cost of one look at a curve. A unit is a few nanoseconds.</summary>
    public const int Sample = 8;

    /// <summary>The cost of a point that is kept, and so later sorted, clipped and triangulated.</summary>
    public const int Point = 400;

    // Under a second at worst, and enough for some 250,000 points.
    private const long Allowance = 140_000_000;

    [ThreadStatic] private static long s_Left;
    [ThreadStatic] private static int s_Depth;

    /// <summary>Starts counting on this thread; a job inside another draws on the outer one's allowance.</summary>
    public static Job Begin()
    {
        if (s_Depth++ == 0) s_Left = Allowance;
        return default;
    }

    /// <summary>Counts work that is about to be done, and throws when the running job has had its share.</summary>
    public static void Spend(long units)
    {
        if (s_Depth > 0 && (s_Left -= units) < 0) throw new InvalidOperationException("The drawing is too complex.");
    }

    /// <summary>Counts until it is disposed.</summary>
    public readonly ref struct Job
    {
        /// <summary>Ends the job.</summary>
        public void Dispose() => s_Depth--;
    }
}
