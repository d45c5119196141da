using VantoSignalFlow;

namespace VantoPlayset.Proximity;

/// <summary>Provides the points of some maps that lie within a distance to either side of it.</summary>
public sealed class ProximityObjectsProvider : Component, IEnumerableObjectsProvider
{
    [Authored] internal ProximityPointMap<IProximityPoint>?[] m_ProximityMaps = [];
    [Authored] internal Component? m_Processor;
    [Authored] internal float m_MaxDistance;

    private readonly HashSet<object> m_Objects = [];
    private readonly List<IProximityPoint> m_Found = [];
    private readonly Point m_Left = new(), m_Right = new();

    /// <summary>The maps that are searched.</summary>
    public IReadOnlyList<ProximityPointMap<IProximityPoint>?> ProximityMaps => m_ProximityMaps;

    /// <summary>Who turns points into the things to report; without one, the points themselves are.</summary>
    public IProximityPointProcessor? Processor => m_Processor.As<IProximityPointProcessor>();

    /// <summary>The way from the provider to the right end of its range.</summary>
    public Vector2 ProximityExtent => new(m_MaxDistance, 0f);

    /// <summary>The left end of the range.</summary>
    public Vector2 LeftPoint => Transform.XY - ProximityExtent;

    /// <summary>The right end of the range.</summary>
    public Vector2 RightPoint => Transform.XY + ProximityExtent;

    /// <summary>Each thing in range once, in a set that the next reading refills.</summary>
    public IEnumerable<object> Value
    {
        get
        {
            m_Objects.Clear();
            (m_Left.Position, m_Right.Position) = (LeftPoint, RightPoint);
            foreach (var map in m_ProximityMaps)
            {
                if (map.IsAlive()) PopulateObjectsFromMap(map);
            }

            return m_Objects;
        }
    }

    private void PopulateObjectsFromMap(ProximityPointMap<IProximityPoint> map)
    {
        foreach (var point in map.GetPoints(m_Left, m_Right, m_Found))
        {
            if ((Processor is { } processor ? processor.ProcessPoint(point) : point).OrNull() is { } found) m_Objects.Add(found);
        }
    }

    /// <summary>An end of the range; a class, so that a query boxes nothing.</summary>
    private sealed class Point : IProximityPoint
    {
        public Vector2 Position { get; set; }
    }
}
