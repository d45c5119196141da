namespace VantoAudio;

/// <summary>Plays the sounds on and below its object by the names of their objects. An unknown name does nothing.</summary>
public sealed class AudioSet : Component
{
    private Dictionary<string, Transform>? m_TransformsByName;

    /// <summary>The objects that carried a sound and were active when the set was first used; of two with one name, the first.</summary>
    public IReadOnlyDictionary<string, Transform> TransformsByName => m_TransformsByName ??= CollectNames();

    /// <summary>Plays a sound, and gives its player if there is one.</summary>
    public AudioPlayer? Play(string name) => SoundByName(name)?.Play();

    /// <summary>Plays a sound, rising from silence, and gives its player if there is one.</summary>
    public AudioPlayer? FadeIn(string name, float duration) => SoundByName(name)?.FadeIn(duration);

    /// <summary>Fades a sound to silence, and then stops it.</summary>
    public void FadeOut(string name, float duration) => SoundByName(name)?.FadeOut(duration);

    /// <summary>Stops a sound.</summary>
    public void Stop(string name) => SoundByName(name)?.Stop();

    /// <summary>Whether a sound is playing.</summary>
    public bool IsPlaying(string name) => SoundByName(name) is { IsPlaying: true };

    /// <summary>The object of a sound.</summary>
    public Transform? TransformByName(string name) => TransformsByName.GetValueOrDefault(name).OrNull();

    /// <summary>The collection on the object of a sound.</summary>
    public AudioSetElementCollection? CollectionByName(string name) => TransformByName(name)?.Object.Get<AudioSetElementCollection>();

    /// <summary>The first element on the object of a sound.</summary>
    public AudioSetElement? ElementByName(string name) => TransformByName(name)?.Object.Get<AudioSetElement>();

    private INamedSound? SoundByName(string name) => (INamedSound?)CollectionByName(name) ?? ElementByName(name);

    private Dictionary<string, Transform> CollectNames()
    {
        var names = new Dictionary<string, Transform>();
        foreach (var element in Object.GetAllInChildren<AudioSetElement>()) names.TryAdd(element.Object.Name, element.Transform);
        return names;
    }
}
