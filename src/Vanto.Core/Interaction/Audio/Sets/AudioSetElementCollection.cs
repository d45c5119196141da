namespace VantoAudio;

/// <summary>Picks one of the elements on its object each time their sound is played, so that it does not wear thin.</summary>
public sealed class AudioSetElementCollection : Component, INamedSound
{
    /// <summary>How an element is picked.</summary>
    [Authored] public Modes Mode;

    private AudioSetElement[]? m_Elements;

    /// <summary>The ways of picking an element.</summary>
    public enum Modes
    {
        /// <summary>In turn, from a random place.</summary>
        Cycle = 0,

        /// <summary>The same one for as long as the collection stays enabled.</summary>
        RandomOnEnable = 1,

        /// <summary>Any one, each time.</summary>
        RandomOnPlay = 2,
    }

    /// <summary>The place of the element that was picked last.</summary>
    public int ElementIndex { get; set; }

    /// <summary>The elements that the object carried when they were first asked for.</summary>
    public AudioSetElement[] Elements => m_Elements ??= [.. Object.GetAll<AudioSetElement>()];

    /// <summary>The place of any one element.</summary>
    public int RandomElementIndex => Dice.Range(0, Elements.Length);

    /// <summary>The element that was picked last.</summary>
    public AudioSetElement? CurrentElement => ElementIndex >= 0 && ElementIndex < Elements.Length ? Elements[ElementIndex].OrNull() : null;

    /// <summary>Picks the element after the current one.</summary>
    public AudioSetElement? NextElement => Elements.Length == 0 ? null : Pick((ElementIndex + 1) % Elements.Length);

    /// <summary>Picks any one element.</summary>
    public AudioSetElement? RandomElement => Pick(RandomElementIndex);

    /// <summary>Picks an element as the mode says.</summary>
    public AudioSetElement? ElementToPlay => Mode switch
    {
        Modes.Cycle => NextElement,
        Modes.RandomOnEnable => CurrentElement,
        Modes.RandomOnPlay => RandomElement,
        _ => null,
    };

    /// <summary>Whether any of the elements is playing.</summary>
    public bool IsPlaying => Array.Exists(Elements, static element => element.IsPlaying);

    /// <summary>Picks an element and plays it.</summary>
    public AudioPlayer? Play() => ElementToPlay?.Play();

    /// <summary><see cref="Play"/> for events, which want no result.</summary>
    [SceneCallable]
    public void PlayCallback() => Play();

    /// <summary>Picks an element and plays it, rising from silence.</summary>
    public AudioPlayer? FadeIn(float duration) => ElementToPlay?.FadeIn(duration);

    /// <summary><see cref="FadeIn"/> for events, which want no result.</summary>
    [SceneCallable]
    public void FadeInCallback(float duration) => FadeIn(duration);

    /// <summary>Fades out the element that was picked last.</summary>
    public void FadeOut(float duration) => CurrentElement?.FadeOut(duration);

    /// <summary>Stops all elements.</summary>
    public void Stop()
    {
        foreach (var element in Elements) element.Stop();
    }

    protected override void OnEnabled() => ElementIndex = RandomElementIndex;

    private AudioSetElement? Pick(int index)
    {
        ElementIndex = index;
        return CurrentElement;
    }
}
