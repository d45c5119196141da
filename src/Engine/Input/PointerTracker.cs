using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Turns the reports of a host, which come at any time, into one state a frame without losing a press or a release.</summary>
internal sealed class PointerTracker
{
    /// <summary>The source under which hosts report the mouse; a finger's is whatever else tells it from the others.</summary>
    public const long MouseSource = long.MinValue;

    private readonly List<(long Source, PointerPhase Phase, Vector2 Position)> m_Reports = [];
    private readonly List<Pointer> m_Pointers = [];
    private readonly List<long> m_Sources = [];
    private Vector2 m_PendingWheel;
    private int m_NextId;

    public ReadOnlySpan<Pointer> Pointers => CollectionsMarshal.AsSpan(m_Pointers);

    public Vector2? MousePosition { get; private set; }

    public Vector2 Wheel { get; private set; }

    public void ReportWheel(Vector2 notches) => m_PendingWheel += notches;

    /// <summary>Takes note that a source began, moved, ended or was cancelled. Moves of one that is not down are ignored.</summary>
    public void Report(long source, PointerPhase phase, Vector2 position) => m_Reports.Add((source, phase, position));

    /// <summary>Cancels every press, for a window that will not hear of the releases.</summary>
    public void CancelAll()
    {
        m_Reports.Clear();
        for (var i = 0; i < m_Pointers.Count; i++) Report(m_Sources[i], PointerPhase.Cancelled, m_Pointers[i].Position);
    }

    public void Read()
    {
        (Wheel, m_PendingWheel) = (m_PendingWheel, default);
        for (var i = m_Pointers.Count - 1; i >= 0; i--)
        {
            if (m_Pointers[i].IsDown)
            {
                m_Pointers[i] = m_Pointers[i] with { Phase = PointerPhase.Stationary };
                continue;
            }

            m_Pointers.RemoveAt(i);
            m_Sources.RemoveAt(i);
        }

        var kept = 0;
        for (var i = 0; i < m_Reports.Count; i++)
        {
            var (source, phase, position) = m_Reports[i];
            if (source == MouseSource) MousePosition = position;
            if (!TryApply(source, phase, position)) m_Reports[kept++] = m_Reports[i];
        }

        m_Reports.RemoveRange(kept, m_Reports.Count - kept);
    }

    /// <summary>Applies a report, unless its pointer began or ended in this frame: then it has to wait for the next.</summary>
    private bool TryApply(long source, PointerPhase phase, Vector2 position)
    {
        var index = m_Sources.IndexOf(source);
        if (index < 0)
        {
            if (phase != PointerPhase.Began) return true;
            var isMouse = source == MouseSource;
            index = isMouse ? 0 : m_Pointers.Count;
            m_Pointers.Insert(index, new(isMouse ? Pointer.MouseId : m_NextId++, phase, position));
            m_Sources.Insert(index, source);
            return true;
        }

        var pointer = m_Pointers[index];
        if (pointer.Phase is not (PointerPhase.Stationary or PointerPhase.Moved)) return false;
        if (phase == PointerPhase.Began)
        {
            // The release of the earlier press got lost.
            m_Pointers[index] = pointer with { Phase = PointerPhase.Cancelled };
            return false;
        }

        if (phase != PointerPhase.Moved || position != pointer.Position) m_Pointers[index] = new(pointer.Id, phase, position);
        return true;
    }
}
