using VantoCore.Depth;
using VantoPlayset.Proximity;

namespace VantoPlayset.Eating;

/// <summary>The open mouths below it.</summary>
public sealed class EaterMap : ProximityPointMap<IEater>
{
    private readonly RangeMarker m_RangeMin = new(), m_RangeMax = new();

    /// <summary>The mouths whose x lies between those of two points, by rising x. Pass a list to have it cleared and filled.</summary>
    public List<IEater> GetEaters(Vector2 min, Vector2 max, List<IEater>? into = null)
    {
        (m_RangeMin.Position, m_RangeMax.Position) = (min, max);
        UpdateAllPoints();
        return GetPoints(m_RangeMin, m_RangeMax, into);
    }

    /// <summary>An end of a query, which eats nothing.</summary>
    public sealed class RangeMarker : IEater
    {
        public Vector2 Position { get; set; }

        public Layer? MouthLayer => null;

        public Layer? SplatLayer => null;

        public void Eat(IEdible edible) { }
    }
}
