using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Nestwick.Studio;

/// <summary>One traced file and the meshes made of it, so that equal selections share one asset.</summary>
internal sealed class MeshShelf(string name, string file, Tracing tracing)
{
    private readonly ConcurrentDictionary<(string Runs, Vector2 Origin), TriangleMesh> m_Meshes = [];

    /// <summary>The named groups, parents first; the first is the whole drawing.</summary>
    public IReadOnlyList<TracedGroup> Groups => tracing.Groups;

    /// <summary>The triangles, in the order they are painted.</summary>
    public IReadOnlyList<TracedRun> Runs => tracing.Runs;

    /// <summary>A group and those around it, from the inside out.</summary>
    public IEnumerable<int> Upwards(int group)
    {
        for (; group >= 0; group = Groups[group].Parent) yield return group;
    }

    /// <summary>All groups inside one, at any depth, in the order of the file.</summary>
    public IEnumerable<int> Inside(int group) =>
        Enumerable.Range(group + 1, Groups.Count - group - 1).TakeWhile(next => Groups[next].Parent >= group);

    /// <summary>The name of the drawing, followed by a group's unless that is the whole.</summary>
    public string PathOf(int group) => group == 0 ? name : $"{name}/{Groups[group].Name}";

    /// <summary>Makes an error that points at a group in the file.</summary>
    public DrawingException Complaint(int group, string reason, Exception? cause = null) => new(file, Groups[group].Line, reason, cause);

    /// <summary>The mesh of some runs, with a point of the drawing as its origin.</summary>
    public TriangleMesh MeshOf(IReadOnlyList<int> runs, Vector2 origin) =>
        m_Meshes.GetOrAdd((string.Join(' ', runs), origin), _ => Join([.. runs.Select(run => Runs[run])], origin));

    private TriangleMesh Join(List<TracedRun> runs, Vector2 origin)
    {
        var (positions, colors, indices) = (new List<Vector3>(), new List<Rgba32>(), new List<int>());
        foreach (var run in runs)
        {
            var first = positions.Count;
            indices.AddRange(run.Indices.Select(index => first + index));
            positions.AddRange(run.Positions.Select(position => (position - origin).WithZ(0f)));
            colors.AddRange(run.Colors);
        }

        // Named after what it holds, not after who asked first, so that every build writes the same.
        var holder = runs.Count == 0 ? 0 : Upwards(runs[0].Group).Intersect(Upwards(runs[^1].Group)).First();
        return new TriangleMesh(CollectionsMarshal.AsSpan(positions), CollectionsMarshal.AsSpan(indices), CollectionsMarshal.AsSpan(colors))
        {
            Name = PathOf(holder),
        };
    }
}
