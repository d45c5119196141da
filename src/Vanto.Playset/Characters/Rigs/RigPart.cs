namespace VantoPlayset.Rigs;

/// <summary>A part driver that is run by a rig while it is enabled.</summary>
public abstract class RigPart : Component, IPartDriver
{
    [Authored] internal int m_DriverPriority;
    [Authored] internal RigDriver? m_RigDriver;

    private RigDriver? m_NearestRig;

    /// <summary>The rig that runs it; unless set, the nearest at or above the object.</summary>
    public virtual RigDriver? RigDriver
    {
        get => m_RigDriver.OrNull() ?? this.CachedInParents(ref m_NearestRig);
        set
        {
            Leave();
            m_RigDriver = value;
            Join();
        }
    }

    /// <summary>The place in the rig's order, usually -10 to 10, higher first; a change holds from the next run on.</summary>
    public int DriverPriority
    {
        get => m_DriverPriority;
        set
        {
            if (value == m_DriverPriority) return;
            Leave();
            m_DriverPriority = value;
            Join();
        }
    }

    public abstract void UpdateDriver();

    protected override void OnEnabled() => Join();

    protected override void OnDisabled() => Leave();

    /// <summary>A component of the object, unless one is set; a search that finds nothing is never repeated.</summary>
    private protected T? FindOnce<T>(ref T? kept, ref bool didSearch) where T : Component
    {
        if (kept.IsAlive()) return kept;
        if (didSearch) return null;
        didSearch = true;
        return kept = this.Get<T>();
    }

    private void Join()
    {
        if (IsActiveAndEnabled) RigDriver?.Add(this);
    }

    private void Leave() => RigDriver?.Remove(this);
}
