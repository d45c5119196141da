namespace VantoPlayset.PeriodicMotion;

/// <summary>A wave that is moved on by whoever reads it.</summary>
public interface IRunningWave
{
    /// <summary>Moves the phase on by one step.</summary>
    void Advance();

    /// <summary>The value at the current phase.</summary>
    float Evaluate();
}
