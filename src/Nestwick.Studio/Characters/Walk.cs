using VantoPlayset.Core;
using VantoPlayset.Walking;

namespace Nestwick.Studio;

/// <summary>Cycles that run by the way a piece covers, fading in while it is dragged and out as it comes to rest.</summary>
internal sealed class Walk
{
    /// <summary>The scene units of one step with each foot.</summary>
    private const float Stride = 3f;

    private readonly Sketch m_Sketch;

    /// <summary>Begins a walk under a part, in whose frame its cycles are measured.</summary>
    public Walk(PieceTemplate piece, Sketch part)
    {
        var body = piece.Sketch.Object.Get<Moveable>();
        part.Holding(m_Sketch = Thing("Walk").With(out CompoundCycle all, it => it.m_IsBlendEnabled = true)
            .With<MotionBasedCycleDriver>(it =>
            {
                (it.m_MotionSource, it.m_Cycle) = (body, all);
                (it.m_DistancePerCycle, it.DriverPriority) = (Stride, Trunk.Priority + 1);
            })
            .With<MotionBasedBlendDriver>(it =>
            {
                (it.m_MotionSource, it.m_Target) = (body, all);
                (it.m_Grabbable, it.DriverPriority) = (piece.Grabbable, Trunk.Priority + 1);
            }));
    }

    /// <summary>The frame in which its cycles are measured.</summary>
    public Transform Frame => m_Sketch.Object.Transform;

    /// <summary>Adds a cycle on an object of its own; the second of a pair is half a step ahead.</summary>
    public Sketch Add<T>(out T cycle, Action<T> setUp, bool isSecond = false, float speed = 1f) where T : BlendedCycle
    {
        var item = Thing(typeof(T).Name).With(out cycle, it =>
        {
            (it.m_IsBlendEnabled, it.m_Phase) = (true, isSecond ? 0.5f : 0f);
            setUp(it);
        });
        if (speed != 1f) item.With<CycleSpeedScale>(it => it.SpeedScale = speed);
        m_Sketch.Holding(item);
        return item;
    }

    /// <summary>Adds a swing of a spring. A cycle tells angles in the scene, so the spring has to rest by those from now on.</summary>
    public RotationCycle Swing(RotationSpring spring, float degrees, bool isSecond = false, float speed = 1f)
    {
        Add(out RotationCycle cycle, it =>
        {
            (it.m_Spring, it.m_Amplitude) = (spring, degrees);
            spring.m_GlobalRestAngle = true;
        }, isSecond, speed);
        return cycle;
    }
}
