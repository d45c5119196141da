using VantoAudio;

namespace Nestwick.Studio;

/// <summary>The sounds that were asked for, once for the scene. Pieces only refer to them, so a copy brings no players.</summary>
internal sealed class SoundBank
{
    // Enough for a child who drums with five fingers. A tune begins anew rather than playing against itself.
    private const int Channels = 8;
    private const float LongestSound = 3f;

    private readonly Dictionary<string, SceneObject> m_Sounds = [];

    public Sketch Sketch { get; } = Thing("Sounds").With<AudioSet>();

    public SceneObject Touch(PieceKind kind) =>
        kind.TouchSounds.Count > 0 ? Sound(kind.Name, kind.TouchSounds) : Named($"{kind.Material}PickUp");

    public SceneObject Drop(PieceKind kind) => Named($"{kind.Material}Drop");

    public SceneObject Knock(PieceKind kind) => Named($"{kind.Material}Knock");

    /// <summary>A sound by the name of its clip, or of its numbered variants, which then take turns.</summary>
    public SceneObject Named(string name) => Sound(name, [name]);

    private SceneObject Sound(string name, IEnumerable<string> takes)
    {
        if (m_Sounds.TryGetValue(name, out var known)) return known;

        var sound = Thing(name).With<AudioSetElementCollection>();
        foreach (var clip in takes.SelectMany(SoundDesk.Variants))
            sound.With<AudioSetElement>(take => (take.AudioClip, take.MaxChannels) = (clip, clip.Seconds > LongestSound ? 1 : Channels));
        Sketch.Holding(sound);
        return m_Sounds[name] = sound.Object;
    }
}
