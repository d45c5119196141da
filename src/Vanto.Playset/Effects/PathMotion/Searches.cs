using VantoPaths;

namespace VantoPlayset.PathMotion;

/// <summary>Finds the active components of a kind at and below an object, each time or once.</summary>
/// <typeparam name="T">The kind.</typeparam>
public abstract class PathSearch<T> : Component where T : Component
{
    [Authored] internal Transform? m_SearchRoot;
    [Authored] internal bool m_IsSearchCached;
    private List<T>? m_Found;

    /// <summary>Where to look.</summary>
    public Transform? SearchRoot { get => m_SearchRoot.OrNull(); set => m_SearchRoot = value; }

    /// <summary>Whether the last result is kept.</summary>
    public bool IsSearchCached { get => m_IsSearchCached; set => m_IsSearchCached = value; }

    /// <summary>What was found, in the order of the tree; null without a root.</summary>
    public IReadOnlyList<T>? Value =>
        m_IsSearchCached && m_Found is not null ? m_Found : m_Found = SearchRoot?.Object.GetAllInChildren<T>();
}

/// <summary>Finds bodies on paths.</summary>
public sealed class PathBodiesSearch : PathSearch<PathBody>, IPathBodiesProvider;

/// <summary>Finds the cars of a train.</summary>
public sealed class PathTrainCarsSearch : PathSearch<PathTrainCar>, IPathTrainCarsProvider;
