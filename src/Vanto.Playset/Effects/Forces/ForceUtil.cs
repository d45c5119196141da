using VantoPlayset.Core;

namespace VantoPlayset.Effects.Force;

/// <summary>The directions in which fixtures push.</summary>
/// <remarks>Not static, so that a title can offer the same members under a name of its own.</remarks>
public abstract class ForceUtil
{
    /// <summary>A direction in the scene.</summary>
    public enum ForceDirection { Right = 0, Left = 1, Up = 2, Down = 3 }

    /// <summary>The unit vector of a direction; up for an unknown one.</summary>
    public static Vector2 GetForceVector(ForceDirection direction) => direction switch
    {
        ForceDirection.Right => new(1f, 0f),
        ForceDirection.Left => new(-1f, 0f),
        ForceDirection.Down => new(0f, -1f),
        _ => new(0f, 1f),
    };

    /// <summary>Pushes those of some components that can be pushed, in their order.</summary>
    internal static void Push(List<Component?> targets, Vector2 force)
    {
        for (var i = 0; i < targets.Count; i++) targets[i].As<IForceable>()?.ApplyForce(force);
    }

    /// <summary>Something to push, how hard and which way.</summary>
    public struct ForceTarget
    {
        [Authored] internal Component? m_ReactionTarget;
        [Authored] internal float m_Strength;
        [Authored] internal ForceDirection m_Direction;

        /// <summary>Pushes with a multiple of the strength.</summary>
        public readonly void ApplyForce(float magnitude) =>
            m_ReactionTarget.As<IForceable>()?.ApplyForce(GetForceVector(m_Direction) * (m_Strength * magnitude));
    }
}
