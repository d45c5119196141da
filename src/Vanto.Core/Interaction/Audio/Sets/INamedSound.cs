namespace VantoAudio;

/// <summary>What a name of an <see cref="AudioSet"/> stands for: one element, or a collection that picks among several.</summary>
internal interface INamedSound
{
    bool IsPlaying { get; }

    AudioPlayer? Play();

    AudioPlayer? FadeIn(float duration);

    void FadeOut(float duration);

    void Stop();
}
