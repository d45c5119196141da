using VantoPaths;
using VantoPlayset.Rigs;

namespace VantoPlayset.Spots.Vehicles;

/// <summary>Tilts and moves a chassis so that both wheels touch the path. Rigs run before spots, so it is a frame behind.</summary>
public sealed class PathWheelsAligner : RigPart
{
    [Authored] internal MoveableDock? m_ChassisDock;
    [Authored] internal PathBodyTangent? m_Frame;
    [Authored] internal Component? m_LeftWheel, m_RightWheel;
    [Authored] internal Transform? m_LeftWheelAnchor, m_RightWheelAnchor;
    [Authored] internal float m_LeftDefaultRadius, m_RightDefaultRadius;
    [Authored] internal float m_ChassisAlignmentResponse = 1f;
    [Authored] internal bool m_DisableRotation;
    private Vector2 m_LeftWheelPosition, m_RightWheelPosition;

    /// <summary>The wheel on the left, if there is one.</summary>
    public IPathVehicleWheel? LeftWheel { get => m_LeftWheel.As<IPathVehicleWheel>(); set => m_LeftWheel = value as Component; }

    /// <summary>The wheel on the right, if there is one.</summary>
    public IPathVehicleWheel? RightWheel { get => m_RightWheel.As<IPathVehicleWheel>(); set => m_RightWheel = value as Component; }

    /// <summary>How high the left hub stands without a wheel.</summary>
    public float LeftDefaultRadius { get => m_LeftDefaultRadius; set => m_LeftDefaultRadius = value; }

    /// <summary>How high the right hub stands without a wheel.</summary>
    public float RightDefaultRadius { get => m_RightDefaultRadius; set => m_RightDefaultRadius = value; }

    public override void UpdateDriver()
    {
        if (m_ChassisDock.OrNull() is not { } chassis || m_Frame.OrNull() is not { LeftBody: { } back, RightBody: { } front }) return;

        var left = HubOver(back.PathPosition, LeftWheel?.Radius ?? m_LeftDefaultRadius);
        var right = HubOver(front.PathPosition, RightWheel?.Radius ?? m_RightDefaultRadius);
        if (!m_DisableRotation)
        {
            var wheelbase = chassis.TransformPoint(m_RightWheelPosition) - chassis.TransformPoint(m_LeftWheelPosition);
            chassis.Transform.Angle += Vectors.SignedAngle(wheelbase, right - left);
        }

        var middle = chassis.TransformPoint((m_LeftWheelPosition + m_RightWheelPosition) / 2f);
        chassis.Transform.XY += ((left + right) / 2f - middle) * m_ChassisAlignmentResponse;
        chassis.UpdateDock();

        static Vector2 HubOver(PathPoint contact, float radius) => contact.Position + contact.Normal * radius;
    }

    protected override void OnEnabled()
    {
        if (!m_LeftWheelAnchor.IsAlive() || !m_RightWheelAnchor.IsAlive())
        {
            Log.Error("Missing one or more Wheel Anchors", Object);
            return;
        }

        m_LeftWheelPosition = m_ChassisDock?.InverseTransformPoint(m_LeftWheelAnchor.XY) ?? default;
        m_RightWheelPosition = m_ChassisDock?.InverseTransformPoint(m_RightWheelAnchor.XY) ?? default;
        base.OnEnabled();
    }
}
