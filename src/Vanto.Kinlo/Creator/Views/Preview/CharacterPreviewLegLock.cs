using VantoKinlo.Rigs;
using VantoKinlo.Rigs.PostProcessors;
using VantoKinlo.Utils;
using VantoPlayset.Rigs;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>Keeps the feet of a standing preview on the ground while it slides about.</summary>
public sealed class CharacterPreviewLegLock : Component
{
    /// <summary>Whether a body sits in a slot of something else, such as a wheelchair.</summary>
    public static bool IsMountedRig(KinloPart? characterPart) =>
        characterPart.IsAlive() && characterPart.GetComponentInParentUntil<KinloSlot, KinloCharacter>() is not null;

    /// <summary>Puts all legs at rest and stops them there.</summary>
    public static void Lock(Transform legRoot)
    {
        foreach (var reactor in legRoot.Object.GetAllInChildren<RotatingMotionReactor>(includeInactive: true))
        {
            reactor.Enabled = false;
            if (reactor.Spring is { Rotatable: { } leg } spring) (leg.Degrees, leg.AngularVelocity) = (spring.RestAngle, 0f);
        }

        foreach (var driver in legRoot.Object.GetAllInChildren<PartDriver>(includeInactive: true))
        {
            driver.UpdateDriver();
            driver.Enabled = false;
        }
    }

    /// <summary>Lets all legs swing again.</summary>
    public static void Unlock(Transform legRoot)
    {
        foreach (var reactor in legRoot.Object.GetAllInChildren<RotatingMotionReactor>(includeInactive: true)) reactor.Enabled = true;
        foreach (var driver in legRoot.Object.GetAllInChildren<PartDriver>(includeInactive: true)) driver.Enabled = true;
    }

    /// <summary>Stops the legs of a body, unless it is mounted.</summary>
    public void Lock(KinloPart? characterPart)
    {
        if (StandingLegsOf(characterPart) is { } legs) Lock(legs);
    }

    /// <summary>Frees the legs of a body, unless it is mounted.</summary>
    public void Unlock(KinloPart? characterPart)
    {
        if (StandingLegsOf(characterPart) is { } legs) Unlock(legs);
    }

    private static Transform? StandingLegsOf(KinloPart? part) =>
        part.IsAlive() && !IsMountedRig(part) ? part.Get<MountedRigPostProcessor>()?.LegsRoot : null;
}
