namespace VantoPlayset.Spots.Ground;

/// <summary>The floor, where pieces stand.</summary>
public class GroundSpot : Spot;
