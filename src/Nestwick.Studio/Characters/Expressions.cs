using VantoPlayset.Rigs;

namespace Nestwick.Studio;

/// <summary>The looks of one face. An expression has one mesh for both eyes, so the left one of the drawing serves for both.</summary>
internal sealed class Expressions
{
    /// <summary>What each expression may say, and how loudly: several may call for food at once.</summary>
    public static readonly IReadOnlyDictionary<string, (string[] Sounds, float Volume)> Speech = new Dictionary<string, (string[], float)>
    {
        [nameof(Happy)] = (["Happy", "Hello"], 1f),
        [nameof(Hungry)] = (["Hungry"], 0.55f),
        [nameof(Chewing)] = (["Chewing"], 1f),
        [nameof(Surprised)] = (["Surprise"], 1f),
        [nameof(Giggling)] = (["Giggle"], 1f),
        [nameof(Yawning)] = (["Yawn"], 0.7f),
        [nameof(Asleep)] = (["SnoreLoop"], 1f),
    };

    private readonly Drawing m_Eyes;
    private readonly Drawing m_Mouths;
    private readonly Voice m_Voice;
    private readonly Box3 m_PlainWhite;

    /// <summary>Takes the groups "eyes-*" of one drawing and "mouth-*" of another, both measured from the same point.</summary>
    public Expressions(Drawing eyes, Drawing mouths, Voice voice, bool isCheerful = true)
    {
        m_Eyes = eyes;
        m_Mouths = mouths;
        m_Voice = voice;

        var whites = Whites("plain");
        Middle = whites.Bounds.Center;
        m_PlainWhite = Half(whites, isLeft: true, about: Middle).Bounds;
        LeftEye = m_PlainWhite.Center.XY();
        RightEye = Half(whites, isLeft: false, about: Middle).Bounds.Center.XY();

        Plain = Make(nameof(Plain), "plain");
        Happy = Make(nameof(Happy), "happy");
        Looking = Make(nameof(Looking), "looking");
        Hungry = Make(nameof(Hungry), "hungry");
        Chewing = Make(nameof(Chewing), "chewing");
        Surprised = Make(nameof(Surprised), "surprised");
        Giggling = Make(nameof(Giggling), "giggling");
        Asleep = Make(nameof(Asleep), "asleep");
        Yawning = Make(nameof(Yawning), "asleep", mouth: "surprised");
        Blinking = Make(nameof(Blinking), "asleep", mouth: isCheerful ? "happy" : "plain");
        Resting = isCheerful ? Happy : Plain;
    }

    /// <summary>The point between the eyes, where the face stands.</summary>
    public Vector2 Middle { get; }

    /// <summary>The middle of the left white, measured from there.</summary>
    public Vector2 LeftEye { get; }

    /// <summary>The middle of the right white, measured from there.</summary>
    public Vector2 RightEye { get; }

    public FaceExpression Plain { get; }

    public FaceExpression Happy { get; }

    public FaceExpression Looking { get; }

    public FaceExpression Hungry { get; }

    public FaceExpression Chewing { get; }

    public FaceExpression Surprised { get; }

    public FaceExpression Giggling { get; }

    public FaceExpression Asleep { get; }

    public FaceExpression Yawning { get; }

    /// <summary>What is shown between two others.</summary>
    public FaceExpression Blinking { get; }

    /// <summary>The one of a character that is left alone.</summary>
    public FaceExpression Resting { get; }

    /// <summary>Those that have something to say.</summary>
    public IEnumerable<FaceExpression> Speaking => [Happy, Hungry, Chewing, Surprised, Giggling, Yawning, Asleep];

    /// <summary>What a voice says with the expression of a name.</summary>
    public static AudioClipWithVolume[] Voiceovers(string expression, Voice voice) => Speech.TryGetValue(expression, out var speech)
        ? [.. speech.Sounds.Select(sound => new AudioClipWithVolume
        {
            AudioClip = voice.Clip(sound),
            Volume = speech.Volume,
            m_HasEverBeenSerialized = true,
        })]
        : [];

    private FaceExpression Make(string name, string eyes, string? mouth = null) => Settings<FaceExpression>(name, expression =>
    {
        var white = Half(Whites(eyes), isLeft: true, about: Middle + LeftEye);
        var isOpen = m_Eyes.HasGroup($"pupils-{eyes}");
        var pupil = Pupil(isOpen ? eyes : "plain");
        if (!isOpen)
        {
            // The pupil goes on moving behind a shut lid. With the measures of an open eye it is never outside when that opens.
            white.Bounds = m_PlainWhite with { Center = default };
            pupil = new TriangleMesh { Name = "No pupil", Bounds = pupil.Bounds };
        }

        expression.m_Meshes[(int)FacePartKey.Eye] = white;
        expression.m_Meshes[(int)FacePartKey.Pupil] = pupil;
        expression.m_Meshes[(int)FacePartKey.Mouth] = m_Mouths.Only($"mouth-{mouth ?? eyes}").About(m_Mouths.Origin + Middle).Mesh;
        expression.m_IsLoop = name == nameof(Asleep);
        expression.Voiceovers = Voiceovers(name, m_Voice);
    });

    private Drawing Whites(string look) => m_Eyes.Only($"eyes-{look}").Without("pupils-*");

    private TriangleMesh Pupil(string look)
    {
        var pupils = m_Eyes.Only($"pupils-{look}");
        return Half(pupils, isLeft: true, about: Half(pupils, isLeft: true, about: default).Bounds.Center.XY());
    }

    private TriangleMesh Half(Drawing pair, bool isLeft, Vector2 about)
    {
        var (corners, colors) = (pair.Mesh.Positions.ToArray(), pair.Mesh.Colors.ToArray());
        var indices = pair.Mesh.Indices.ToArray().Chunk(3).Where(triangle => corners[triangle[0]].X < Middle.X == isLeft)
            .SelectMany(triangle => triangle).ToList();
        var kept = indices.Distinct().ToList();
        return new([.. kept.Select(index => corners[index] - about.WithZ(0f))], [.. indices.Select(index => kept.IndexOf(index))],
            [.. kept.Select(index => colors[index])])
        {
            Name = pair.Mesh.Name,
        };
    }
}
