namespace Engine;

/// <summary>Where sources and mixer meet: once a frame the mixer learns what the sources want, and they how far it has come.</summary>
internal static class SoundSystem
{
    private const double BlocksPerSecond = Mixer.SampleRate / (double)Mixer.BlockLength;

    private static readonly Mixer s_Mixer = new();
    private static readonly List<SoundSource> s_Starting = new(64);
    private static readonly Stack<Voice> s_Spares = new(64);

    private static double s_BlocksDue;

    /// <summary>Whether a sound card moves the mixer on, by its own clock and on its own thread. Without one, the frames do.</summary>
    public static bool HasCard
    {
        get;
        set
        {
            lock (s_Mixer.Gate) field = value;
        }
    }

    /// <summary>Who gets the samples while there is no card; with nobody there, none are worked out.</summary>
    public static SoundRecorder? Recorder { get; set; }

    /// <summary>Gives a source a new voice when the frame ends.</summary>
    public static void Start(SoundSource source)
    {
        if (!source.IsStarting) s_Starting.Add(source);
        (source.Voice, source.IsStarting) = (null, true);
    }

    /// <summary>Brings the mixer up to date, after so much real time.</summary>
    public static void Update(float realSeconds)
    {
        lock (s_Mixer.Gate)
        {
            s_Mixer.Steer(SoundListener.HeardVolume, GameLoop.IsPaused);
            AimVoices();
            StartVoices();
            if (!HasCard) Advance(realSeconds);
            CollectVoices();
        }
    }

    /// <summary>Writes the next block for the sound card.</summary>
    public static void Mix(Span<Vector2> block)
    {
        lock (s_Mixer.Gate) s_Mixer.Advance(block);
    }

    /// <summary>Leaves nothing sounding for the next run.</summary>
    public static void Reset()
    {
        lock (s_Mixer.Gate) s_Mixer.Reset();
        s_Starting.Clear();
        (s_BlocksDue, Recorder) = (0d, null);
    }

    private static void AimVoices()
    {
        foreach (var voice in s_Mixer.Voices)
        {
            if (voice.Source is { } source) voice.Aim(source.Settings);
            else voice.Release();
        }
    }

    private static void StartVoices()
    {
        foreach (var source in s_Starting)
        {
            source.IsStarting = false;

            // One that was started while its tree woke, and put to sleep before its turn, has had no disabled callback.
            if (source is { IsPlaying: true, IsOn: false }) source.Stop();
            if (source is not { IsPlaying: true, Clip: { } clip }) continue;
            var voice = s_Spares.TryPop(out var spare) ? spare : new();
            voice.Start(source, clip);
            s_Mixer.Voices.Add(source.Voice = voice);
        }

        s_Starting.Clear();
    }

    private static void Advance(float realSeconds)
    {
        Span<Vector2> block = stackalloc Vector2[Recorder is null ? 0 : Mixer.BlockLength];
        for (s_BlocksDue += Math.Min(realSeconds, 1f) * BlocksPerSecond; s_BlocksDue > 0.5; s_BlocksDue--)
        {
            s_Mixer.Advance(block);
            Recorder?.Append(block);
        }
    }

    private static void CollectVoices()
    {
        var voices = s_Mixer.Voices;
        for (var i = voices.Count - 1; i >= 0; i--)
        {
            var voice = voices[i];
            voice.Source?.Follow(voice);
            if (!voice.HasEnded) continue;
            voices.RemoveAt(i);
            voice.Clear();
            s_Spares.Push(voice);
        }
    }
}
