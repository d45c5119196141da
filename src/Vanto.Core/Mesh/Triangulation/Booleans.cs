using Clipper2Lib;

namespace VantoPolygon;

/// <summary>Sets up the clipping library the one way in which it is used here.</summary>
internal static class Booleans
{
    /// <summary>A run over two sets of closed polygons that leaves out points in the middle of straight edges.</summary>
    public static Clipper64 Prepare(Paths64? subject, Paths64? clip)
    {
        var run = new Clipper64 { PreserveCollinear = false };
        run.AddSubject(subject ?? []);
        run.AddClip(clip ?? []);
        return run;
    }
}
