namespace Engine;

/// <summary>Marks in the scene that need no object, for developers. Every camera that sees layer 0 draws them over its objects.</summary>
public static class Annotations
{
    private static readonly PerRun<State> s_State = new(() => new());

    /// <summary>Shows a line of one pixel in the next picture, and on for some seconds of game time.</summary>
    public static void Line(Vector3 from, Vector3 to, Rgba color, float seconds = 0f) =>
        s_State.Value.Marks.Add(new(FrameClock.ExactTime + seconds, color, from, to));

    /// <summary>Shows a mesh in the next picture, with the values that the block has now.</summary>
    public static void Mesh(TriangleMesh mesh, in Affine placement, Material? material = null, PropertyBlock? properties = null)
    {
        var state = s_State.Value;
        var copy = state.SpareBlocks.TryPop(out var spare) ? spare : new();
        copy.CopyFrom(properties);
        state.Marks.Add(new(0d, Mesh: mesh, Placement: placement, Material: material, Properties: copy));
    }

    /// <summary>Forgets the marks that have been in a picture and whose time is up; it runs just before each frame is drawn.</summary>
    internal static void Age()
    {
        var (state, kept) = (s_State.Value, 0);
        for (var i = 0; i < state.Marks.Count; i++)
        {
            var mark = state.Marks[i];
            if (i >= state.ShownCount || mark.Until > FrameClock.ExactTime) state.Marks[kept++] = mark;
            else if (mark.Properties is { } block) state.SpareBlocks.Push(block);
        }

        state.Marks.RemoveRange(kept, state.Marks.Count - kept);
        state.ShownCount = kept;
    }

    internal static void DrawFor(Camera camera)
    {
        if ((camera.LayerMask & 1) == 0) return;
        foreach (var mark in s_State.Value.Marks)
        {
            if (mark.Mesh is null) Painter.DrawLine(mark.From, mark.To, mark.Color);
            else Painter.Draw(mark.Mesh, mark.Placement, mark.Material, mark.Properties);
        }
    }

    private readonly record struct Mark(
        double Until, Rgba Color = default, Vector3 From = default, Vector3 To = default,
        TriangleMesh? Mesh = null, Affine Placement = default, Material? Material = null, PropertyBlock? Properties = null);

    private sealed class State
    {
        public List<Mark> Marks { get; } = [];

        public Stack<PropertyBlock> SpareBlocks { get; } = [];

        /// <summary>How many of the marks, from the first on, were there when the last frame was drawn.</summary>
        public int ShownCount { get; set; }
    }
}
