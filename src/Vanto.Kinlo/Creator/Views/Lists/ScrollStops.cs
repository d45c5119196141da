namespace VantoKinlo.Creator.Views.Controls;

/// <summary>The positions at which a scroll view comes to rest: the start, and one for each row of cells.</summary>
internal sealed class ScrollStops
{
    private readonly List<float> m_Positions = [];

    /// <summary>The last stop that the list may rest at; later ones would show a half-empty window.</summary>
    public float End { get; private set; }

    public void Rebuild(int rows, float first, float pitch, bool holdsRowBack)
    {
        m_Positions.Clear();
        m_Positions.Add(0f);
        for (var row = 0; row < rows; row++)
        {
            if (first + row * pitch is var stop && MathF.Abs(stop) > 1e-4f) m_Positions.Add(stop);
        }

        End = m_Positions is [.., var before, var last] ? MathF.Max(0f, holdsRowBack ? before - (last - before) : before) : 0f;
        if (End > 0f) m_Positions.Add(End);
    }

    public float Nearest(float position)
    {
        var nearest = 0f;
        foreach (var stop in m_Positions)
        {
            if (MathF.Abs(stop - position) < MathF.Abs(nearest - position)) nearest = stop;
        }

        return Maths.Clamp(nearest, 0f, End);
    }

    public float AtOrAfter(float position)
    {
        var next = End;
        foreach (var stop in m_Positions)
        {
            if (stop >= position && stop < next) next = stop;
        }

        return MathF.Max(next, 0f);
    }
}
