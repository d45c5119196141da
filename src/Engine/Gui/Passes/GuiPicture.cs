using System.Runtime.InteropServices;

namespace Engine;

/// <summary>What the last repaint drew, in pixels of the screen. The stage replays it over everything, as often as it likes.</summary>
internal sealed class GuiPicture
{
    private static readonly Vector2[] s_Corners = [new(0f, 0f), new(0f, 1f), new(1f, 1f), new(1f, 0f)];
    private static readonly int[] s_Triangles = [0, 1, 2, 0, 2, 3];

    private readonly List<Stroke> m_Strokes = [];
    private readonly List<Stroke> m_Raised = [];
    private readonly List<Vector3> m_Positions = [];
    private readonly List<Rgba32> m_Colors = [];
    private readonly List<int> m_Indices = [];
    private readonly TriangleMesh m_Shapes = new();

    public int Count => m_Strokes.Count;

    /// <summary>The texts that show, from the back to the front, each with the part of the screen that it covers.</summary>
    public IEnumerable<(string Text, Rect Pixels)> Texts =>
        m_Strokes.Where(stroke => stroke.Text is not null).Select(stroke => (stroke.Text!.Identity.Text, stroke.Area));

    public void Clear() => m_Strokes.Clear();

    public void AddRect(Rect area, Rgba color)
    {
        if (color.A > 0f && area.Width != 0f && area.Height != 0f) m_Strokes.Add(new(area, color));
    }

    public void AddLine(Vector2 from, Vector2 to, float width, Rgba color) =>
        m_Strokes.Add(new(Rect.FromMinMax(from, to), color, Scale: width, IsLine: true));

    public void AddText(GuiText text, Rect area, float scale, Rgba tint, Rect clip) => m_Strokes.Add(new(area, tint, text, scale, clip));

    /// <summary>Sets the strokes from one on aside, beneath those set aside before: the window that hears first lies on top.</summary>
    public void Raise(int first)
    {
        m_Raised.InsertRange(0, CollectionsMarshal.AsSpan(m_Strokes)[first..]);
        m_Strokes.RemoveRange(first, m_Strokes.Count - first);
    }

    public void PutRaisedOnTop()
    {
        m_Strokes.AddRange(m_Raised);
        m_Raised.Clear();
    }

    /// <summary>Paints into the current target; the shapes between two texts go as one mesh.</summary>
    public void Replay()
    {
        foreach (ref readonly var stroke in CollectionsMarshal.AsSpan(m_Strokes))
        {
            if (stroke.Text is null)
            {
                Gather(stroke);
                continue;
            }

            DrawShapes();
            stroke.Text.Draw(new(stroke.Area.X, stroke.Area.YMax), stroke.Scale, stroke.Color, stroke.Clip);
        }

        DrawShapes();
    }

    private void Gather(in Stroke stroke)
    {
        var (corner, size) = (stroke.Area.Min, stroke.Area.Size);
        var along = stroke.IsLine ? size : size with { Y = 0f };
        var across = stroke.IsLine ? new Vector2(-size.Y, size.X).Normalized() * stroke.Scale : size with { X = 0f };
        if (stroke.IsLine) corner -= across / 2f;

        foreach (var index in s_Triangles) m_Indices.Add(m_Positions.Count + index);
        foreach (var share in s_Corners)
        {
            m_Positions.Add((corner + along * share.X + across * share.Y).WithZ(0f));
            m_Colors.Add(stroke.Color);
        }
    }

    private void DrawShapes()
    {
        if (m_Indices.Count == 0) return;
        m_Shapes.Clear();
        m_Shapes.SetPositions(CollectionsMarshal.AsSpan(m_Positions));
        m_Shapes.SetColors(CollectionsMarshal.AsSpan(m_Colors));
        m_Shapes.SetIndices(CollectionsMarshal.AsSpan(m_Indices));
        Painter.Draw(m_Shapes, Affine.Identity);
        m_Positions.Clear();
        m_Colors.Clear();
        m_Indices.Clear();
    }

    private readonly record struct Stroke(
        Rect Area, Rgba Color, GuiText? Text = null, float Scale = 1f, Rect Clip = default, bool IsLine = false);
}
