using VantoPlayset.Core;
using VantoPlayset.PathMotion;
using VantoPlayset.Scene.Restoring;

namespace Nestwick.Spots.Vehicles;

/// <summary>Restores where on its track a train stood that is lined up from the left, and whose cars meet the track at their ends.</summary>
public sealed class RestorableTrain : RestorableObject
{
    private PathTrainCarsArranger? m_Arranger;

    private PathTrainCarsArranger? Arranger => this.Cached(ref m_Arranger);

    private IReadOnlyList<PathTrainCar> Cars => Arranger?.TrainCarsProvider?.Value ?? [];

    public override object SaveState() => new RestoreData(Cars is [{ PathBodyTangent.LeftBody.PathPosition: { Path.Data.Length: var length } start }, ..]
        ? start.Distance / length
        : 0f);

    public override void RestoreState(object? savedData)
    {
        if (savedData is not RestoreData data || Arranger is not { } arranger) return;

        // The arranger may still be about to line the cars up for the opening, and then has to do it here too.
        arranger.NormalizedDistance = data.NormalizedDistance;
        arranger.Arrange();

        // Left to follow their axles, the cars would race there, with smoke and noise.
        foreach (var car in Cars)
        {
            if (car.PathBodyTangent is { } axle) car.Get<Moveable>()?.Position = axle.Midpoint;
        }
    }

    /// <summary>A train's record.</summary>
    public sealed record RestoreData(float NormalizedDistance);
}
