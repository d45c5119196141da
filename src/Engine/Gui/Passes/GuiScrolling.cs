namespace Engine;

/// <summary>What a scroll view does with drags, the wheel and its bars. Of nested views the innermost that can scroll does.</summary>
internal static class GuiScrolling
{
    /// <summary>The room beside the content that a bar takes.</summary>
    public const float BarWidth = 12f;

    private const float ShortestThumb = 24f;
    private const float LongestTap = 8f;
    private const float WheelStep = 60f;

    private static readonly PerRun<(int Id, Vector2 Pixel, Vector2 Position)> s_Press = new();
    private static readonly PerRun<(int Id, Vector2 Move)> s_Wheeled = new();

    public static void ForgetPress() => s_Press.Value = default;

    public static GuiScope Begin(GuiBox box, ref Vector2 position)
    {
        var pass = GuiPass.Current;
        var id = pass.NextId(GuiControlKind.Scroll);
        var view = new Rect(box.Rect.Min, box.ViewSize);
        if (s_Wheeled.Value.Id == id)
        {
            position += s_Wheeled.Value.Move;
            s_Wheeled.Value = default;
        }

        if (box.IsPlaced)
        {
            position = Vector2.Clamp(position, default, box.Overflow);
            position.X = Bar(pass, box, new(view.X, view.YMax, view.Width, BarWidth), position.X, axis: 0);
            position.Y = Bar(pass, box, new(view.XMax, view.Y, BarWidth, view.Height), position.Y, axis: 1);
            if (box.Overflow != default) position = Vector2.Clamp(Drag(pass, id, view, position), default, box.Overflow);
        }

        return GuiScope.Enter(view, view.Min - position, id, scrolls: true);
    }

    /// <summary>Takes the wheel once the inner views have passed it by; the caller hears of the move in the next pass.</summary>
    public static void End(GuiBox box, int id)
    {
        var pass = GuiPass.Current;
        if (pass.EventFor(id) != GuiEventType.Wheel || box.Overflow == default) return;
        s_Wheeled.Value = (id, Input.Wheel * new Vector2(WheelStep, -WheelStep));
        pass.Use();
    }

    /// <summary>A press belongs to the control under it until it has moved too far for a tap.</summary>
    private static Vector2 Drag(GuiPass pass, int id, Rect view, Vector2 position)
    {
        ref var press = ref s_Press.Value;
        if (pass.EventFor(id) == GuiEventType.Press && view.Contains(pass.Pointer)) press = (id, pass.Pixel, position);
        if (press.Id != id || pass.HolderKeepsDrags) return position;

        var moved = (pass.Pixel - press.Pixel) / pass.Scale;
        if (pass.Type == GuiEventType.Drag && moved.Length() > LongestTap) pass.Holder = id;
        return pass.Follow(id, default) == GuiEventType.Drag ? press.Position - moved : position;
    }

    private static float Bar(GuiPass pass, GuiBox box, Rect track, float position, int axis)
    {
        var id = pass.NextId(GuiControlKind.Scroll);
        var (overflow, length) = (box.Overflow[axis], track.Size[axis]);
        if (overflow <= 0f) return position;

        var thumb = MathF.Min(MathF.Max(length * length / (length + overflow), ShortestThumb), length);
        if (pass.Follow(id, track, keepsDrags: true) is GuiEventType.Press or GuiEventType.Drag)
            position = overflow * Maths.InverseLerp(thumb / 2f, length - thumb / 2f, (pass.Pointer - track.Min)[axis]);

        var (corner, size) = (track.Min + new Vector2(2f), track.Size - new Vector2(4f));
        corner[axis] += (length - thumb) * position / overflow;
        size[axis] = thumb - 4f;
        pass.Fill(track, pass.Skin.Field.Background);
        pass.Paint(new(corner, size), "", pass.Skin.Thumb, id);
        return position;
    }
}
