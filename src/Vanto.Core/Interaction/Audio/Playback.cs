namespace VantoAudio;

/// <summary>One sound on a player. Players are used again, so whoever keeps one for longer than a call keeps it like this.</summary>
/// <param name="player">A player that has just been started, or null.</param>
public readonly struct Playback(AudioPlayer? player)
{
    private readonly int m_Turn = player?.Turn ?? 0;

    /// <summary>The player; null once it is destroyed or has been started again, perhaps for somebody else.</summary>
    public AudioPlayer? Player => player.IsAlive() && player.Turn == m_Turn ? player : null;
}
