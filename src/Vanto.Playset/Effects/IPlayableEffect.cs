namespace VantoPlayset.Effects;

/// <summary>Something to see, such as a burst of particles, that a fixture sets off.</summary>
public interface IPlayableEffect
{
    /// <summary>Starts it afresh.</summary>
    void Play();
}
