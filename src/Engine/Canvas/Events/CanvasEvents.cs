namespace Engine;

/// <summary>
/// The event system: hands fingers and mouse to the controls that they hit. The game needs one; further ones stay idle.
/// It hides nothing from other readers of <see cref="Input"/>.
/// </summary>
public sealed class CanvasEvents : Component
{
    private static readonly PerRun<List<CanvasEvents>> s_Enabled = new(() => []);
    private static readonly PerRun<bool> s_IsSuspended = new();

    private readonly List<CanvasPress> m_Presses = [];

    /// <summary>The one that is at work.</summary>
    public static CanvasEvents? Current => s_Enabled.Value is [var first, ..] ? first : null;

    /// <summary>The global switch: while it is set no control hears of anything, and presses under way end without a click.</summary>
    public static ref bool IsSuspended => ref s_IsSuspended.Value;

    protected override void OnEnabled() => s_Enabled.Value.Add(this);

    protected override void OnDisabled()
    {
        s_Enabled.Value.Remove(this);
        CancelAll();
    }

    protected override void OnInput()
    {
        foreach (var pointer in Input.Pointers)
        {
            if (IsSuspended || Current != this) break;
            Guarded.Run(static told => told.events.Dispatch(told.pointer), (events: this, pointer));
        }

        if (IsSuspended) CancelAll();
    }

    private void Dispatch(Pointer pointer)
    {
        if (pointer.Phase != PointerPhase.Began) PressOf(pointer.Id)?.Follow(pointer);
        else if (HitTester.TopHit(pointer) is { } hit) (PressOf(null) ?? AddPress()).Begin(pointer, hit);
    }

    private CanvasPress? PressOf(int? pointerId)
    {
        foreach (var press in m_Presses)
        {
            if (press.PointerId == pointerId) return press;
        }

        return null;
    }

    private CanvasPress AddPress()
    {
        m_Presses.Add(new());
        return m_Presses[^1];
    }

    private void CancelAll()
    {
        foreach (var press in m_Presses) Guarded.Run(static press => press.End(mayClick: false), press);
    }
}
