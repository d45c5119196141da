using VantoCore.Depth;
using VantoPlayset.Effects;

namespace Nestwick.Studio;

/// <summary>What an author picks: one of the <see cref="NamedEffects"/>, perhaps in other colours, sizes or times.</summary>
/// <example><code>
/// Layered("Chest").Holding(NamedEffects.Sparkle.Make(out var sparkle).At(0f, 1f))
///     .With&lt;ParticlesOnForce&gt;(answer => answer.m_ParallaxParticles = sparkle)
/// (NamedEffects.Note with { Rate = 2f, Seconds = Effect.UntilStopped }).Make(out var notes)
/// </code></example>
internal sealed record Effect(string Name, params string[] Drawings)
{
    /// <summary>The <see cref="Seconds"/> of an effect that goes on until it is stopped.</summary>
    public const float UntilStopped = float.PositiveInfinity;

    /// <summary>How many are born at once when it is played.</summary>
    public int Count { get; init; }

    /// <summary>How many more are born each second, for <see cref="Seconds"/>.</summary>
    public float Rate { get; init; }

    /// <summary>How long births go on.</summary>
    public float Seconds { get; init; } = 0.05f;

    /// <summary>The ellipse in which they are born.</summary>
    public Vector2 Area { get; init; }

    /// <summary>The way they set off, in degrees against the clock from the right.</summary>
    public float Direction { get; init; } = 90f;

    /// <summary>How many degrees to either side of that.</summary>
    public float Spread { get; init; } = 180f;

    /// <summary>Units a second.</summary>
    public Between Speed { get; init; }

    /// <summary>How quickly speed is lost.</summary>
    public float Drag { get; init; }

    /// <summary>The pull downwards; below 0 they rise.</summary>
    public float Gravity { get; init; }

    /// <summary>Seconds that each lives.</summary>
    public Between Lifetime { get; init; } = 1f;

    /// <summary>A factor on the drawing.</summary>
    public Between Size { get; init; } = 1f;

    /// <summary>How many degrees to either side each is turned at birth.</summary>
    public float Tilt { get; init; }

    /// <summary>How many degrees a second each turns at most.</summary>
    public float Spin { get; init; }

    /// <summary>Whether the lower end of the drawing points the way.</summary>
    public bool FliesFootFirst { get; init; }

    /// <summary>Each takes one of these.</summary>
    public Rgba[] Colors { get; init; } = [Palette.Paper];

    /// <summary>The same, with all lengths times a factor.</summary>
    public Effect Scaled(float factor) => this with
    {
        Area = Area * factor,
        Speed = new(Speed.Min * factor, Speed.Max * factor),
        Size = new(Size.Min * factor, Size.Max * factor),
        Gravity = Gravity * factor,
    };

    /// <summary>The same in other colours.</summary>
    public Effect In(params Rgba[] colors) => this with { Colors = colors };

    /// <summary>A layer that plays the effect where it stands, so its parent must be a layer too.</summary>
    /// <param name="particles">What is told to play.</param>
    /// <param name="extras">Adds to the template, and so to each played copy.</param>
    public Sketch Make(out ParallaxParticles particles, Action<Sketch>? extras = null)
    {
        var template = Emitter(out var emitter);
        extras?.Invoke(template);
        return Thing($"{Name} effect").With<Layer>().With(out particles, effect => effect.ParticleSystem = emitter)
            .Holding(Thing("Template").Inactive().Holding(template));
    }

    /// <summary>A layer with the bare emitter, for those who play one and the same again and again.</summary>
    public Sketch Emitter(out ParticleEmitter emitter) => Thing(Name).With<Layer>().With(out emitter, SetUp);

    private void SetUp(ParticleEmitter emitter)
    {
        emitter.Loops = Seconds == UntilStopped;
        emitter.Duration = emitter.Loops ? 1f : Seconds;
        emitter.Recipe = new()
        {
            Name = Name,
            Rate = Rate,
            Bursts = Count > 0 && !emitter.Loops ? [new(0f, Count)] : [],
            BirthArea = Area,
            Direction = new(Direction - Spread, Direction + Spread),
            Speed = Speed,
            Lifetime = Lifetime,
            Size = Size,
            Angle = FliesFootFirst ? 180f : new Between(-Tilt, Tilt),
            Spin = new(-Spin, Spin),
            Meshes = [.. Drawings.Select(drawing => DrawingDesk.Art.Get($"effects/{drawing}").Mesh)],
            Colors = [.. Colors.Select(color => (Rgba32)color)],
            Gravity = new(0f, -Gravity),
            Drag = Drag,
            FacesMotion = FliesFootFirst,

            // Flat colour never fades: a particle pops up, and shrinks away.
            SizeOverLife = new(new(0f, 0.4f, 0f, 8f), new(0.15f, 1f), new(0.65f, 1f), new(1f, 0f, -5f)),
        };
    }
}
