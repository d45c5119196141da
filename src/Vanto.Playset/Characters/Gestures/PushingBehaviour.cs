using VantoPlayset.Core;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>A behaviour that pushes through the routings on its object.</summary>
public abstract class PushingBehaviour : RigBehaviour
{
    private ForceRouting[]? m_Targets;

    /// <summary>The routings, as they were when first asked for.</summary>
    public IReadOnlyList<ForceRouting> Targets => m_Targets ??= [.. Object.GetAll<ForceRouting>()];

    private protected static Vector2 ForceOf(float angle, float magnitude) => Vector2.UnitX.Rotated(angle) * magnitude;

    private protected void Push(Vector2 force)
    {
        for (var i = 0; i < Targets.Count; i++) Targets[i].ApplyForce(force);
    }
}
