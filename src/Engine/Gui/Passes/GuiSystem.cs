/*
 * Keeps a list of components from back to front and drives their GUI passes once a frame. RunFrame
 * sorts the list, then sends pointer and wheel input from the front backwards until a component
 * uses it, and then repaints from the back so that nearer components cover the others. Each event
 * pass follows a layout pass, whose boxes it reads back. One shared GuiPass carries the pointer
 * and the holder of the press from pass to pass.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The GUI's part of a frame: a layout and an input pass for each event, then a layout and one repaint.</summary>
internal sealed class GuiSystem
{
    private static readonly PerRun<GuiSystem> s_Current = new(() => new());

    private readonly List<(Component Component, int Depth)> m_BackToFront = [];
    private readonly GuiPass m_Pass = GuiPass.Current;
    private int? m_PointerId;

    public static GuiSystem Current => s_Current.Value;

    /// <summary>Takes in a component that has come on; it gets its passes from its first frame on.</summary>
    public void Add(Component component)
    {
        // The flag keeps a component from being listed twice; SweepAndSort clears it, so one that
        // went off can be added again.
        if ((component.Listed & Callbacks.Gui) != 0) return;
        component.Listed |= Callbacks.Gui;
        m_BackToFront.Add((component, 0));
    }

    public void RunFrame()
    {
        SweepAndSort();
        m_Pass.Picture.Clear();
        foreach (var pointer in Input.Pointers) Follow(pointer);

        // With neither a followed pointer nor a mouse, the position lies far off the screen, so
        // nothing looks hovered.
        if (m_PointerId is null) m_Pass.Pixel = FromTop(Input.MousePosition ?? new(float.MinValue));
        if (Input.Wheel != default) Dispatch(GuiEventType.Wheel);

        // The count is taken beforehand, so a component that a callback adds during the repaint
        // waits for a later frame.
        for (int i = 0, count = m_BackToFront.Count; i < count; i++)
        {
            RunPasses(i, GuiEventType.Repaint);
            m_Pass.Picture.PutRaisedOnTop();
        }

        m_Pass.TextField.EndFrame();
        GuiTexts.Current.Sweep();
    }

    private static Vector2 FromTop(Vector2 pixel) => new(pixel.X, Display.Height - pixel.Y);

    /// <summary>The GUI follows one pointer at a time: the newest, unless an older one has hold of something.</summary>
    private void Follow(Pointer pointer)
    {
        if (pointer.Phase == PointerPhase.Began && m_Pass.Holder == 0) m_PointerId = pointer.Id;
        if (pointer.Id != m_PointerId) return;

        m_Pass.Pixel = FromTop(pointer.Position);
        switch (pointer.Phase)
        {
            case PointerPhase.Began:
                m_Pass.BeginPress();
                Dispatch(GuiEventType.Press);
                break;
            case PointerPhase.Moved: Dispatch(GuiEventType.Drag); break;
            case PointerPhase.Ended: Dispatch(GuiEventType.Release); break;
        }

        // Let go only after the release was dispatched, because GuiPass.Follow gives a release to
        // the holder alone.
        if (pointer.IsDown) return;
        m_PointerId = null;
        m_Pass.Holder = 0;
    }

    private void Dispatch(GuiEventType type)
    {
        for (var i = m_BackToFront.Count - 1; i >= 0 && type != GuiEventType.Used; i--) type = RunPasses(i, type);
    }

    /// <returns>The event as the component left it.</returns>
    private GuiEventType RunPasses(int index, GuiEventType type)
    {
        var (component, depth) = m_BackToFront[index];
        if (!component.IsOn || !component.HadFirstFrame) return type;

        m_Pass.Run(component, GuiEventType.Layout, depth);
        // The layout callback may have turned the component off, and then the event passes on
        // unused.
        if (!component.IsOn) return type;
        m_Pass.Run(component, type, depth);
        m_BackToFront[index] = (component, m_Pass.Depth);
        return m_Pass.Type;
    }

    private void SweepAndSort()
    {
        var slots = CollectionsMarshal.AsSpan(m_BackToFront);
        var kept = 0;
        foreach (var slot in slots)
        {
            if (!slot.Component.IsOn)
            {
                slot.Component.Listed &= ~Callbacks.Gui;
                continue;
            }

            var place = kept++;
            // A stable insertion sort within the list: depths 0, 2, 1 become 0, 1, 2, and equal
            // depths keep their order. Writing never overtakes reading, as kept is at most the
            // number of slots read.
            for (; place > 0 && slots[place - 1].Depth > slot.Depth; place--) slots[place] = slots[place - 1];
            slots[place] = slot;
        }

        m_BackToFront.RemoveRange(kept, slots.Length - kept);
    }
}
