namespace VantoUtils;

/// <summary>A point of the plane by its distance and its angle in radians.</summary>
public record struct Polar(float Radius, float Theta);

/// <summary>A point of space by its distance, its azimuth in the x-y plane and its angle from the z axis, both in radians.</summary>
public record struct Spherical(float Radius, float Theta, float Phi);
