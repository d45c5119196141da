using VantoPlayset.Core;
using VantoPlayset.Utils.PropertyAttributes;

namespace VantoPlayset.Effects.Force;

/// <summary>Pushes its targets on some occasion, in one direction and all alike, with a strength picked anew each time.</summary>
public abstract class RandomForceSource : Component
{
    [Authored] internal Vector2 m_ForceMagnitude = new(0.25f, 2f);
    [Authored, Implements(typeof(Component), typeof(IForceable))] internal List<Component?> m_Targets = [];
    [Authored] internal ForceUtil.ForceDirection m_Direction = ForceUtil.ForceDirection.Up;

    /// <summary>A push between the weakest and the strongest, another with each read.</summary>
    public Vector2 RandomForce => ForceUtil.GetForceVector(m_Direction) * Dice.Range(m_ForceMagnitude.X, m_ForceMagnitude.Y);

    /// <summary>Pushes as if the occasion had come.</summary>
    [SceneCallable]
    public void ApplyTapForce() => OnForceAt(RandomForce);

    /// <summary>Hands a push to every target.</summary>
    public void OnForceAt(Vector2 force) => ForceUtil.Push(m_Targets, force);
}
