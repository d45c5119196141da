namespace VantoApp;

/// <summary>One of several things that move and scale an object through its <see cref="TransformController"/>.</summary>
public interface ITransformEffect
{
    /// <summary>What is added to the base position.</summary>
    Vector3 LocalPositionOffset { get; }

    /// <summary>What the base scale is multiplied by, axis by axis.</summary>
    Vector3 LocalScaleFactor { get; }
}
