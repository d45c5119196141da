namespace Engine;

/// <summary>The game's ear. While none is enabled anywhere, sounds run their course unheard.</summary>
public sealed class SoundListener : Component
{
    private static readonly PerRun<float> s_Volume = new(() => 1f);
    private static readonly PerRun<int> s_EnabledCount = new();

    /// <summary>The master volume over all sources, kept within 0 to 1.</summary>
    public static float Volume { get => s_Volume.Value; set => s_Volume.Value = SoundSource.Within(value, 0f, 1f); }

    internal static float HeardVolume => s_EnabledCount.Value > 0 ? Volume : 0f;

    protected override void OnEnabled() => s_EnabledCount.Value++;

    protected override void OnDisabled() => s_EnabledCount.Value--;
}
