namespace VantoPlayset.Spots.Common;

/// <summary>Steps the dragger of a toy on a spring.</summary>
public sealed class SpringRideDriver : SpotDriver
{
    private SpringRideDragger? m_RideDragger;

    /// <summary>The first dragger at or below the driver.</summary>
    public SpringRideDragger? RideDragger => this.CachedInChildren(ref m_RideDragger);

    public override void UpdateDriver() => RideDragger?.UpdateDragger();
}
