namespace VantoPlayset.Utils.Collections;

/// <summary>Drivers that are run once a frame by priority. One removed during a run is skipped, one added waits for the next.</summary>
/// <param name="priorityOf">Reads a driver's priority.</param>
/// <param name="update">Runs a driver.</param>
public abstract class DriverRegistry<T>(Func<T, int> priorityOf, Action<T> update) : PriorityRegistry<T>(priorityOf) where T : class
{
    /// <summary>The drivers in the order in which they run.</summary>
    public SortedSet<T> Drivers => Sorted;

    /// <summary>Runs every driver once.</summary>
    public void Update()
    {
        var removals = Removals;
        foreach (var driver in new Snapshot<T>(Sorted.Contents))
        {
            if (Removals == removals || Sorted.Contains(driver)) update(driver);
        }
    }
}
