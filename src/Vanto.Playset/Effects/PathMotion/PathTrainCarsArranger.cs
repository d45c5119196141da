using VantoPaths;
using VantoSignalFlow;

namespace VantoPlayset.PathMotion;

/// <summary>On a signal, lines cars that stand level up on a path, bumper to bumper, and always passes the signal on.</summary>
public sealed class PathTrainCarsArranger : SignalRelay
{
    [Authored] internal Component? m_TrainCarsProvider;
    [Authored] internal Path? m_Path;
    [Authored] internal float m_NormalizedDistance;
    [Authored] internal Modes m_Mode;

    /// <summary>Whether the train's left or its right end is put at the given place.</summary>
    public enum Modes { LeftToRight = 0, RightToLeft = 1 }

    /// <summary>What says which cars.</summary>
    public IPathTrainCarsProvider? TrainCarsProvider
    {
        get => m_TrainCarsProvider.As<IPathTrainCarsProvider>();
        set => m_TrainCarsProvider = value as Component;
    }

    /// <summary>The track.</summary>
    public Path? Path { get => m_Path.OrNull(); set => m_Path = value; }

    /// <summary>Where the train's end goes, as a share of the path's length.</summary>
    public float NormalizedDistance { get => m_NormalizedDistance; set => m_NormalizedDistance = Maths.Clamp01(value); }

    /// <summary>Which end that is.</summary>
    public Modes Mode { get => m_Mode; set => m_Mode = value; }

    /// <summary>Lines the cars up at once.</summary>
    public void Arrange()
    {
        if (Path is { Data: { } data } path && TrainCarsProvider?.Value is { } cars)
            Arrange(cars, path, m_NormalizedDistance * data.Length);
    }

    protected override void OnSignal()
    {
        Arrange();
        RaiseSignal();
    }

    private static float FromLeftEdge(PathTrainCar car, Transform? mark) => mark?.XY.X - car.LeftEdge?.XY.X ?? 0f;

    private void Arrange(IReadOnlyList<PathTrainCar> cars, Path path, float start)
    {
        if (m_Mode == Modes.RightToLeft) start -= cars.Sum(static car => FromLeftEdge(car, car.RightEdge));

        foreach (var car in cars)
        {
            var (left, right) = (start + FromLeftEdge(car, car.LeftPathContact), start + FromLeftEdge(car, car.RightPathContact));
            start += FromLeftEdge(car, car.RightEdge);
            car.PathBodyTangent?.LeftBody?.PathPosition = path.GetPointAt(left) with { Distance = left };
            car.PathBodyTangent?.RightBody?.PathPosition = path.GetPointAt(right) with { Distance = right };
        }
    }
}
