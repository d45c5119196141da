namespace VantoPlayset.Rigs;

/// <summary>A part driver that is run by the nearest rig while it is enabled.</summary>
public abstract class RigPart : Component, IPartDriver
{
    [Authored] internal int m_DriverPriority;

    private RigDriver? m_NearestRig;

    /// <summary>The rig that runs it.</summary>
    public virtual RigDriver? RigDriver => this.CachedInParents(ref m_NearestRig);

    /// <summary>The place in the rig's order, usually -10 to 10, higher first; a change holds from the next run on.</summary>
    public int DriverPriority
    {
        get => m_DriverPriority;
        set
        {
            if (value == m_DriverPriority) return;
            RigDriver?.Remove(this);
            m_DriverPriority = value;
            if (IsActiveAndEnabled) RigDriver?.Add(this);
        }
    }

    public abstract void UpdateDriver();

    protected override void OnEnabled() => RigDriver?.Add(this);

    protected override void OnDisabled() => RigDriver?.Remove(this);
}
