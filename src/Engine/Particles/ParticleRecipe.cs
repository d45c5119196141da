namespace Engine;

/// <summary>When particles are born, what they look like and how they fly, in the x and y of the emitter that shares the recipe.</summary>
public sealed class ParticleRecipe : Asset
{
    /// <summary>Births a second, spread evenly.</summary>
    [Authored] public float Rate;

    /// <summary>Births all at once, at times within each round.</summary>
    [Authored] public Burst[] Bursts = [];

    /// <summary>Width and height of the ellipse around the emitter in which particles are born.</summary>
    [Authored] public Vector2 BirthArea;

    /// <summary>The way they set off, in degrees counter-clockwise from +x.</summary>
    [Authored] public Between Direction = new(0f, 360f);

    /// <summary>Units a second at birth.</summary>
    [Authored] public Between Speed = 1f;

    /// <summary>Seconds from birth to going.</summary>
    [Authored] public Between Lifetime = 1f;

    /// <summary>The scale of the mesh.</summary>
    [Authored] public Between Size = 1f;

    /// <summary>Degrees at birth.</summary>
    [Authored] public Between Angle;

    /// <summary>Degrees a second.</summary>
    [Authored] public Between Spin;

    /// <summary>Each particle shows one of these; without any, a square of size 1.</summary>
    [Authored] public TriangleMesh?[] Meshes = [];

    /// <summary>Each particle is tinted by one of these; without any, by none.</summary>
    [Authored] public Rgba32[] Colors = [];

    /// <summary>Scene units a second, each second, however the emitter is turned.</summary>
    [Authored] public Vector2 Gravity;

    /// <summary>How quickly speed is lost: after 1 / drag seconds about a third is left.</summary>
    [Authored] public float Drag;

    /// <summary>Whether a mesh's +y is turned the way its particle flies, as suits drops and sparks.</summary>
    [Authored] public bool FacesMotion;

    /// <summary>A factor on the size, from birth at 0 to going at 1.</summary>
    [Authored] public KeyCurve? SizeOverLife;

    /// <summary>A further tint, from birth at 0 to going at 1.</summary>
    [Authored] public KeyGradient? ColorOverLife;

    /// <summary>Makes a newborn particle, given the way from the emitter's space into the one it will fly in.</summary>
    internal Particle Bear(in Affine toSpace)
    {
        var spot = Vector2.UnitX.Rotated(Dice.Range(0f, 360f)) * MathF.Sqrt(Dice.Value) * BirthArea * 0.5f;
        return new()
        {
            Position = toSpace.Point(spot.WithZ(0f)),
            Velocity = toSpace.Vector((Vector2.UnitX.Rotated(Direction.Pick()) * Speed.Pick()).WithZ(0f)).XY(),
            Size = Size.Pick() * toSpace.Y.Length(),
            Angle = Angle.Pick(),
            Spin = Spin.Pick(),
            Lifetime = Lifetime.Pick(),
            Color = Colors.Length == 0 ? Rgba32.White : Colors[Dice.Range(0, Colors.Length)],
            MeshIndex = Dice.Range(0, Meshes.Length),
        };
    }

    /// <summary>A number of births at one time.</summary>
    public readonly record struct Burst(float Time, int Count);
}
