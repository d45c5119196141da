namespace Engine;

/// <summary>One press in the <see cref="HeadlessHost"/>, from touching down to letting go.</summary>
public sealed class ScriptedPointer
{
    private readonly HeadlessHost m_Host;
    private readonly long m_Source;

    internal ScriptedPointer(HeadlessHost host, long source, Vector2 pixel)
    {
        (m_Host, m_Source) = (host, source);
        Report(PointerPhase.Began, pixel);
    }

    /// <summary>The pixel that it was last put on.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>Jumps to a pixel; the next frame sees it.</summary>
    public ScriptedPointer MoveTo(Vector2 pixel) => Report(PointerPhase.Moved, pixel);

    /// <summary>Glides to a pixel at an even pace, and runs the frames that this takes.</summary>
    public ScriptedPointer DragTo(Vector2 pixel, int frames)
    {
        var start = Position;
        for (var i = 1; i <= frames; i++)
        {
            MoveTo(Vector2.Lerp(start, pixel, i / (float)frames));
            m_Host.Step();
        }

        return this;
    }

    /// <summary>Stays where it is, and runs some frames.</summary>
    public ScriptedPointer Hold(int frames)
    {
        m_Host.Step(frames);
        return this;
    }

    /// <summary>Lets go; the next frame sees it.</summary>
    public void Release() => Report(PointerPhase.Ended, Position);

    /// <summary>Has the system take the press away; the next frame sees it.</summary>
    public void Cancel() => Report(PointerPhase.Cancelled, Position);

    private ScriptedPointer Report(PointerPhase phase, Vector2 pixel)
    {
        Position = pixel;
        Input.Tracker.Report(m_Source, phase, pixel);
        return this;
    }
}
