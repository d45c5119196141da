using VantoVectorGraphics;

namespace Nestwick.Studio;

/// <summary>All that is kept of an SVG file: its named groups, parents first, and its triangles in the order they are painted.</summary>
internal sealed record Tracing(IReadOnlyList<TracedGroup> Groups, IReadOnlyList<TracedRun> Runs);

/// <summary>A named group, or the whole drawing.</summary>
/// <param name="Name">The element's id.</param>
/// <param name="Parent">The index of the group around it; -1 for the whole drawing.</param>
/// <param name="Line">Where it begins in the file.</param>
/// <param name="IsHidden">Whether the file says that it is not displayed.</param>
/// <param name="ToScene">From the coordinates that its data is written in to scene units, y up.</param>
/// <param name="Data">Its "data-" attributes, without that prefix.</param>
internal sealed record TracedGroup(
    string Name, int Parent, int Line, bool IsHidden, Matrix2D ToScene, IReadOnlyDictionary<string, string> Data);

/// <summary>The triangles of the shapes that follow one another directly inside a group, in scene units.</summary>
internal sealed record TracedRun(int Group, List<Vector2> Positions, List<Rgba32> Colors, List<int> Indices);
