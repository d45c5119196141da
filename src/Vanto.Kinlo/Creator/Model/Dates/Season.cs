namespace VantoKinlo.Creator;

/// <summary>A quarter of the year, by which the creator decorates itself.</summary>
public enum Season
{
    Spring = 0,
    Summer = 1,
    Fall = 2,
    Winter = 3,
}
