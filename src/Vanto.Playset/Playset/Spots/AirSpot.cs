namespace VantoPlayset.Spots.Air;

/// <summary>The air above the floor, where dropped pieces fall.</summary>
public class AirSpot : Spot;
