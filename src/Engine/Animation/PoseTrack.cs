/*
 * Evaluates a curve at a given time and writes the value into one component of the target's local
 * transform, so that several tracks can drive one object together.
 */
namespace Engine;

/// <summary>A curve over seconds for one number of one object's local pose.</summary>
public sealed class PoseTrack(Transform target, PoseChannel channel, KeyCurve curve)
{
    [Authored] private Transform? m_Target = target;
    [Authored] private PoseChannel m_Channel = channel;
    [Authored] private KeyCurve m_Curve = curve;

    /// <summary>
    /// Only the last key is looked at, so the keys must be in time order; a curve without keys ends
    /// at 0.
    /// </summary>
    internal float End => m_Curve.Keys is [.., var last] ? last.Time : 0f;

    internal void Pose(float seconds)
    {
        if (m_Target.OrNull() is not { } place) return;
        var value = m_Curve.Evaluate(seconds);
        switch (m_Channel)
        {
            // The other component is written back as it was, so an X and a Y track can share a
            // target.
            case PoseChannel.X: place.LocalPosition = place.LocalPosition with { X = value }; break;
            case PoseChannel.Y: place.LocalPosition = place.LocalPosition with { Y = value }; break;
            case PoseChannel.Angle: place.LocalAngle = value; break;
            case PoseChannel.ScaleX: place.LocalScale = place.LocalScale with { X = value }; break;
            case PoseChannel.ScaleY: place.LocalScale = place.LocalScale with { Y = value }; break;
        }
    }
}
