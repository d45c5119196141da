namespace Engine;

/// <summary>One live particle, in the space that its emitter simulates in.</summary>
public struct Particle
{
    /// <summary>Where it is. Its z is kept but not drawn by: all particles lie at the depth of their emitter's object.</summary>
    public Vector3 Position;

    /// <summary>Units a second.</summary>
    public Vector2 Velocity;

    /// <summary>The scale of its mesh, before the recipe's curve.</summary>
    public float Size;

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Angle;

    /// <summary>Degrees a second.</summary>
    public float Spin;

    /// <summary>Seconds since its birth.</summary>
    public float Age;

    /// <summary>The age at which it goes.</summary>
    public float Lifetime;

    /// <summary>The tint of its mesh, before the recipe's gradient.</summary>
    public Rgba32 Color;

    /// <summary>Which of the recipe's meshes it shows.</summary>
    public int MeshIndex;
}
