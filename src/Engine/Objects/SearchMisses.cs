namespace Engine;

/// <summary>Where a search looked.</summary>
internal enum Reach : byte { ActiveBelow, AllBelow, ActiveAbove, AllAbove }

/// <summary>The searches from one object that found nothing, so that code may ask again every frame at next to no cost.</summary>
internal sealed class SearchMisses
{
    private readonly List<(Type Type, Reach Reach, long Version)> m_Misses = [];

    /// <summary>Whether the same search found nothing and the tree it looked at has not changed since.</summary>
    public static bool Holds(SceneObject start, Type type, Reach reach) =>
        start.Misses is { } misses
        && misses.IndexOf(type, reach) is >= 0 and var index
        && misses.m_Misses[index].Version >= (reach is Reach.ActiveBelow or Reach.AllBelow ? start.ChangedAt : World.Version);

    public static void Note(SceneObject start, Type type, Reach reach)
    {
        var misses = start.Misses ??= new();
        var miss = (type, reach, World.Version);
        if (misses.IndexOf(type, reach) is >= 0 and var index) misses.m_Misses[index] = miss;
        else misses.m_Misses.Add(miss);
    }

    private int IndexOf(Type type, Reach reach)
    {
        for (var i = 0; i < m_Misses.Count; i++)
        {
            if (ReferenceEquals(m_Misses[i].Type, type) && m_Misses[i].Reach == reach) return i;
        }

        return -1;
    }
}
