namespace Engine;

/// <summary>Draws the caret, the selection and the line under a composition over a field's text, and keeps the caret in sight.</summary>
internal sealed class InputFieldMarks : CanvasGraphic
{
    private const float BlinkSeconds = 1.06f;

    /// <summary>The width of the caret, as a share of the font size.</summary>
    private const float Stroke = 0.12f;

    private CanvasInputField m_Field = null!;
    private CanvasText m_Text = null!;
    private int m_Composed;
    private float m_ShownAt;

    private int Caret => m_Field.CaretPosition + m_Composed;

    public static InputFieldMarks AddTo(CanvasText text, CanvasInputField field)
    {
        text.Object.GetOrAdd<CanvasClip>();
        var marks = text.GetInChildren<InputFieldMarks>()
            ?? new SceneObject("Marks", text.Transform) { RenderLayer = text.Object.RenderLayer }.Add<InputFieldMarks>();
        (marks.m_Field, marks.m_Text) = (field, text);
        marks.IsTouchTarget = false;
        marks.Area.Pivot = text.Area.Pivot;
        marks.Area.Stretch();
        text.Changed += marks.MarkVerticesDirty;
        return marks;
    }

    /// <summary>Shows a text, of which some characters after the field's caret are still being composed.</summary>
    public void Show(string text, int composed)
    {
        m_Text.IsRich = false;
        m_Text.Wraps = m_Field.IsMultiline;
        m_Text.Text = text + CanvasText.LineKeeper;
        (m_Composed, m_ShownAt) = (composed, FrameClock.RealTime);
        MarkVerticesDirty();
    }

    /// <summary>The place in the text that is nearest to a pixel.</summary>
    public int PlaceAt(Vector2 pixel) =>
        PlaceNear(m_Text.Transform.PointToLocal(this.GetInParents<Canvas>()?.ScreenToScene(pixel) ?? default).XY());

    /// <summary>Where a keystroke leads that goes by the lines as they are wrapped; none for any other.</summary>
    public int? PlaceAfter(Keystroke stroke, int caret)
    {
        if (stroke is not { Key: EditKey.Up or EditKey.Down or EditKey.Home or EditKey.End, Far: false }) return null;
        var box = m_Text.CaretAt(caret);
        return PlaceNear(box.Center + stroke.Key switch
        {
            EditKey.Up => new(0f, box.Height),
            EditKey.Down => new(0f, -box.Height),
            _ => new Vector2(stroke.Key == EditKey.Home ? -1e5f : 1e5f, 0f),
        });
    }

    internal override void Draw(in CanvasBranch branch)
    {
        var blinks = m_Composed == 0 && m_Field?.Selection is var (start, end) && start == end;
        if (!blinks || (FrameClock.RealTime - m_ShownAt) % BlinkSeconds < BlinkSeconds / 2f) base.Draw(branch);
    }

    protected override void Populate(VertexStream output)
    {
        if (m_Field is not { IsEditing: true })
        {
            m_Text?.Shift = default;
            return;
        }

        var width = m_Text.FontSize * Stroke;
        var caret = KeepInSight(width);
        var (start, end) = m_Field.Selection;
        if (m_Composed > 0)
        {
            foreach (var box in Boxes(Caret - m_Composed, Caret)) output.AddQuad(box with { Height = width / 2f }, m_Field.CaretColor);
        }
        else if (start != end)
        {
            foreach (var box in Boxes(start, end)) output.AddQuad(box, m_Field.SelectionColor);
            return;
        }

        output.AddQuad(caret, m_Field.CaretColor);
    }

    private int PlaceNear(Vector2 point) => Math.Min(m_Text.PlaceNear(point), m_Field.Text.Length);

    /// <summary>Shifts the text as little as it takes, and never so far that room is left after its end.</summary>
    private Rect KeepInSight(float width)
    {
        var shift = m_Text.Shift;
        m_Text.Shift = default;
        var (room, box) = (m_Text.Area.Rect, m_Text.CaretAt(Caret) with { Width = width });
        var last = m_Text.CaretAt(m_Text.Text.Length - 1);
        var x = MathF.Max(Maths.Clamp(shift.X, room.X - box.X, room.XMax - box.XMax), room.XMax - last.X - width);
        var y = MathF.Min(Maths.Clamp(shift.Y, room.Y - box.Y, room.YMax - box.YMax), room.Y - last.Y);
        m_Text.Shift = m_Field.IsMultiline ? new(0f, MathF.Max(y, 0f)) : new(MathF.Min(x, 0f), 0f);

        box = new(box.Min + m_Text.Shift, box.Size);
        var (low, high) = (Transform.PointToScene(box.Min.WithZ(0f)), Transform.PointToScene(box.Max.WithZ(0f)));
        this.GetInParents<CanvasScrollView>()?.Reveal(low, high, margin: box.Height / 2f);
        if (this.GetInParents<Canvas>() is { } canvas)
            Typing.PlaceCaret(Rect.FromMinMax(canvas.SceneToScreen(low), canvas.SceneToScreen(high)));
        return box;
    }

    /// <summary>What a stretch of the text covers of each of its lines.</summary>
    private List<Rect> Boxes(int start, int end)
    {
        var boxes = new List<Rect>();
        var lines = m_Text.Lines;
        for (var i = 0; i < lines.Length; i++)
        {
            var next = i + 1 < lines.Length ? lines[i + 1].Start : int.MaxValue;
            if (next <= start || lines[i].Start >= end) continue;
            var head = m_Text.CaretAt(Math.Max(start, lines[i].Start));
            var to = end < next ? m_Text.CaretAt(end).X : m_Text.CaretAt(lines[i].Start).X + lines[i].Width + head.Height / 4f;
            boxes.Add(head with { Width = to - head.X });
        }

        return boxes;
    }
}
