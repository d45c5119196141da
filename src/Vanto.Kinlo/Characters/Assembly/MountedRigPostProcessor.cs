using VantoKinlo.Utils;
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs;

namespace VantoKinlo.Rigs.PostProcessors;

/// <summary>Spreads the legs of a body that sits in a mount. A piece of a playset is left to its own sitting pose.</summary>
public sealed class MountedRigPostProcessor : Component, IKinloCharacterFactoryPostProcessor
{
    [Authored] internal Transform? m_LegsRoot;
    [Authored] internal float m_LegTiltAngle;
    [Authored] internal RotationSpring[]? m_LegSprings;

    /// <summary>What the legs hang from; unless authored, the child "Legs", or else its own object.</summary>
    public Transform LegsRoot => m_LegsRoot = m_LegsRoot.OrNull() ?? Transform.Find("Legs") ?? Transform;

    /// <summary>The degrees by which each leg turns outwards.</summary>
    public float LegTiltAngle => m_LegTiltAngle;

    /// <summary>The springs of the legs; unless authored, those below <see cref="LegsRoot"/>.</summary>
    public IReadOnlyList<RotationSpring> LegSprings =>
        m_LegSprings is [_, ..] ? m_LegSprings : m_LegSprings = [.. LegsRoot.Object.GetAllInChildren<RotationSpring>()];

    /// <summary>Whether the body is no part of a piece.</summary>
    public bool IsIsolatedRig => this.GetInParents<Piece>() is null;

    /// <summary>Whether the body is in a slot of its own rig.</summary>
    public bool IsMountedRig => this.GetComponentInParentUntil<KinloSlot, KinloCharacter>() is not null;

    /// <summary>Turns a spring's body to its rest angle at once, and has what hangs on it follow.</summary>
    public static void ApplyInstant(RotationSpring spring)
    {
        if (spring.Rotatable is not { } body) return;
        body.Degrees = spring.RestAngle;
        body.Get<MoveableDock>()?.NotifyDidUpdate();
    }

    public void OnAssemblyWillComplete(KinloCharacter character) => Apply(instant: false);

    /// <summary>Poses the legs for where the body is.</summary>
    public void Apply(bool instant)
    {
        if (IsIsolatedRig) SetTilt(IsMountedRig ? m_LegTiltAngle : 0f, instant);
    }

    /// <summary>Spreads the legs.</summary>
    public void Tilt(bool instant) => SetTilt(m_LegTiltAngle, instant);

    /// <summary>Lets the legs hang straight.</summary>
    public void Untilt(bool instant) => SetTilt(0f, instant);

    private void SetTilt(float angle, bool instant)
    {
        foreach (var spring in LegSprings)
        {
            if (spring.OrNull()?.Rotatable is not { } leg) continue;
            spring.RestAngle = Maths.Sign(leg.Position.X - Transform.XY.X) * angle;
            if (instant) ApplyInstant(spring);
        }
    }
}
