namespace VantoPlayset.Spots.Water;

/// <summary>Keeps the waves at and below it running.</summary>
public class PondWaveDriver : SpotDriver
{
    private List<PondWave>? m_Waves;

    public override void UpdateDriver() => UpdateWaves();

    /// <summary>Does one frame of all waves.</summary>
    public void UpdateWaves()
    {
        foreach (var wave in m_Waves ??= Object.GetAllInChildren<PondWave>()) wave.UpdateWave();
    }
}
