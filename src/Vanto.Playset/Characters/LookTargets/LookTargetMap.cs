using VantoPlayset.Proximity;

namespace VantoPlayset.Looking;

/// <summary>What the characters below it may look at.</summary>
public sealed class LookTargetMap : ProximityPointMap<ILookTarget>
{
    /// <summary>The left end of the last query.</summary>
    public RangeMarker RangeMin { get; } = new();

    /// <summary>The right end of the last query.</summary>
    public RangeMarker RangeMax { get; } = new();

    /// <summary>The targets whose x lies between those of two points, by rising x. Pass a list to have it cleared and filled.</summary>
    public List<ILookTarget> GetTargets(Vector2 min, Vector2 max, List<ILookTarget>? into = null)
    {
        (RangeMin.Position, RangeMax.Position) = (min, max);
        UpdateAllPoints();
        return GetPoints(RangeMin, RangeMax, into);
    }

    /// <summary>An end of a query, which never enters the map.</summary>
    public sealed class RangeMarker : ILookTarget
    {
        public Vector2 Position { get; set; }

        public bool IsActive => false;
    }
}
