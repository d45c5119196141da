using VantoCore.Depth;
using VantoPlayset.Eating;
using VantoPlayset.Rigs.Behaviours;

namespace Nestwick.Rigs.Behaviours;

/// <summary>Squirts tears from where it stands a moment after it is activated, unless it is deactivated before.</summary>
public sealed class CryingTears : RigBehaviour
{
    [Authored] internal float m_Delay;
    [Authored] internal FoodSplatDriver? m_FoodSplatDriver;
    [Authored] internal Vector2 m_Direction;
    [Authored] internal float m_MaxDirectionMagnitude;
    [Authored] internal Rgba m_Color;
    [Authored] internal Layer? m_EyeLayer;

    public override void Activate()
    {
        StopAllRoutines();
        StartRoutine(Cry());
    }

    public override void Deactivate() => StopAllRoutines();

    protected override void OnAuthored() => m_Direction = -Vector2.UnitX;

    private IEnumerator Cry()
    {
        yield return Wait.Seconds(m_Delay);

        m_FoodSplatDriver.OrNull()?.CreateBurst(m_EyeLayer, Transform.XY, m_Direction.ClampLength(m_MaxDirectionMagnitude), m_Color);
    }
}
