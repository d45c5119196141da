using VantoPaths;
using VantoSignalFlow;

namespace VantoPlayset.PathMotion;

/// <summary>Answers a question about the cars of a train.</summary>
public abstract class PathTrainQuery : Component
{
    [Authored] internal Component? m_PathTrainCarsProvider;

    /// <summary>What says which cars.</summary>
    public IPathTrainCarsProvider? PathTrainCarsProvider
    {
        get => m_PathTrainCarsProvider.As<IPathTrainCarsProvider>();
        set => m_PathTrainCarsProvider = value as Component;
    }

    private protected IReadOnlyList<PathTrainCar> Cars => PathTrainCarsProvider?.Value ?? [];
}

/// <summary>Offers the bodies of all cars from left to right, in one list that each query fills anew.</summary>
public sealed class PathTrainBodiesProvider : PathTrainQuery, IPathBodiesProvider
{
    private readonly List<PathBody> m_Bodies = [];

    public IReadOnlyList<PathBody> Value
    {
        get
        {
            m_Bodies.Clear();
            var cars = Cars;
            for (var i = 0; i < cars.Count; i++)
            {
                if (cars[i].PathBodyTangent?.LeftBody is { } left) m_Bodies.Add(left);
                if (cars[i].PathBodyTangent?.RightBody is { } right) m_Bodies.Add(right);
            }

            return m_Bodies;
        }
    }
}

/// <summary>Says whether any car is held.</summary>
public sealed class IsPathTrainGrabbed : PathTrainQuery, IBoolProvider
{
    public bool Value
    {
        get
        {
            var cars = Cars;
            for (var i = 0; i < cars.Count; i++)
            {
                if (cars[i].Grabbable is { IsGrabbed: true }) return true;
            }

            return false;
        }
    }
}
