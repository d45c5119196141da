namespace VantoPlayset.Proximity;

/// <summary>Points sorted along the scene's width. One that moves is only set aside, and sorted in again by the next query.</summary>
public abstract class ProximityPointMap<T> : Component where T : class, IProximityPoint
{
    private readonly Utils.Collections.SortedSet<T> m_Points;
    private readonly HashSet<T> m_DirtyPoints = [];

    /// <summary>Makes an empty map.</summary>
    protected ProximityPointMap() => m_Points = new(Compare);

    /// <summary>Enters a point unless it is in the map.</summary>
    public void AddPoint(T point)
    {
        if (!m_Points.Contains(point)) m_DirtyPoints.Add(point);
    }

    /// <summary>Takes a point out.</summary>
    public void RemovePoint(T point)
    {
        m_Points.Remove(point);
        m_DirtyPoints.Remove(point);
    }

    /// <summary>Takes note that a point of the map has moved.</summary>
    public void UpdatePoint(T point)
    {
        if (m_Points.Remove(point)) m_DirtyPoints.Add(point);
    }

    /// <summary>Whether a point is in the map.</summary>
    public bool Contains(T point) => m_DirtyPoints.Contains(point) || m_Points.Contains(point);

    /// <summary>The points from one marker to another, both included, by rising x. Pass a list to have it cleared and filled.</summary>
    public List<T> GetPoints(T min, T max, List<T>? into = null)
    {
        foreach (var point in m_DirtyPoints)
        {
            if (point.IsAlive()) m_Points.Add(point);
        }

        m_DirtyPoints.Clear();

        var points = m_Points.Contents;
        var index = m_Points.GetInsertionIndex(min);
        while (index > 0 && Compare(points[index - 1], min) >= 0) index--;

        into?.Clear();
        into ??= [];
        while (index < points.Count && Compare(points[index], max) <= 0)
        {
            if (points[index].IsAlive()) into.Add(points[index++]);
            else m_Points.Remove(points[index]);
        }

        return into;
    }

    /// <summary>Orders two points by their x in the map.</summary>
    public virtual int Compare(T x, T y) => GetMapPosition(x).X.CompareTo(GetMapPosition(y).X);

    /// <summary>Where a point lies in the map's space.</summary>
    public virtual Vector2 GetMapPosition(T point) => point.Position;

    /// <summary>Has the next query sort all points again, for a small map whose points do not tell when they move.</summary>
    protected void UpdateAllPoints()
    {
        foreach (var point in m_Points.Contents) m_DirtyPoints.Add(point);
        m_Points.Clear();
    }
}
