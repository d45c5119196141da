using VantoAudio;

namespace Nestwick.Studio;

/// <summary>The sounds of all pieces, once for the scene. Pieces only refer to them, so a copy brings no players of its own.</summary>
internal sealed class SoundBank
{
    // Enough for a child who drums with five fingers. A tune begins anew rather than playing against itself.
    private const int Channels = 8;
    private const float LongestSound = 3f;

    private readonly Dictionary<string, SceneObject> m_Sounds = [];

    public SoundBank()
    {
        var materials = PieceKinds.All.Select(kind => kind.Material).Distinct();
        Sketch = Thing("Sounds").With<AudioSet>()
            .Holding(materials.SelectMany(material => new[] { $"{material}PickUp", $"{material}Drop", $"{material}Knock" })
                .Select(name => Sound(name, [name], 0f)))
            .Holding(PieceKinds.All.Where(kind => kind.TouchSounds.Count > 0)
                .Select(kind => Sound(kind.Name, kind.TouchSounds, kind.Pitch)));
    }

    public Sketch Sketch { get; }

    public SceneObject Touch(PieceKind kind) => m_Sounds.GetValueOrDefault(kind.Name) ?? m_Sounds[$"{kind.Material}PickUp"];

    public SceneObject Drop(PieceKind kind) => m_Sounds[$"{kind.Material}Drop"];

    public SceneObject Knock(PieceKind kind) => m_Sounds[$"{kind.Material}Knock"];

    /// <summary>A sound by the name of its clip, or of its numbered variants, which then take turns.</summary>
    public SceneObject Named(string name)
    {
        if (!m_Sounds.ContainsKey(name)) Sketch.Holding(Sound(name, [name], 0f));
        return m_Sounds[name];
    }

    private Sketch Sound(string name, IEnumerable<string> takes, float halfTones)
    {
        var sound = Thing(name).Now(item => m_Sounds.Add(name, item)).With<AudioSetElementCollection>();
        SoundSource? pitched = null;
        if (halfTones != 0f)
            sound.Holding(Thing("Pitch").With<SoundSource>(out pitched, source => source.Pitch = MathF.Pow(2f, halfTones / 12f)));

        foreach (var clip in takes.SelectMany(SoundDesk.Variants))
        {
            sound.With<AudioSetElement>(take =>
            {
                (take.AudioClip, take.MaxChannels) = (clip, clip.Seconds > LongestSound ? 1 : Channels);
                if (pitched is not null) (take.Type, take.AudioSource) = (AudioSetElementType.AudioSource, pitched);
            });
        }

        return sound;
    }
}
