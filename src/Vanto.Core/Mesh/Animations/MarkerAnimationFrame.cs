namespace VantoMesh;

/// <summary>One pose of a <see cref="MarkerAnimation"/>.</summary>
public record struct MarkerAnimationFrame
{
    /// <summary>Whether the marker is there in this frame.</summary>
    [Authored] public bool Active;

    /// <summary>Where it is.</summary>
    [Authored] public Vector2 Position;

    /// <summary>Its turn in degrees.</summary>
    [Authored] public float Rotation;

    /// <summary>Its size.</summary>
    [Authored] public Vector2 Scale;

    /// <summary>Its slant in degrees; drawing tools write a mirrored pose as about half a turn of it.</summary>
    [Authored] public Vector2 Skew;

    private readonly bool IsFlipped => Maths.RoundToInt((MathF.Abs(Skew.X) + MathF.Abs(Skew.Y)) / 180f) == 1;

    /// <summary>Where the marker is.</summary>
    public readonly Vector2 GetPosition() => Position;

    /// <summary>The marker's size.</summary>
    public readonly Vector2 GetScale() => Scale;

    /// <summary>The turn about each axis in degrees; a mirrored pose is turned over.</summary>
    public readonly Vector3 GetEulerAngles() => IsFlipped ? new(180f, 0f, Skew.Y) : new(0f, 0f, Rotation);

    /// <summary>The same turn, as a transform takes it.</summary>
    public readonly Quaternion GetRotation() => Turns.FromEuler(GetEulerAngles());
}
