using VantoPlayset.Looking;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Scans for things to look at, and tells the rig of the closest at every scan that finds one.</summary>
public sealed class LookTargetFocuser : AttentionBehaviour
{
    [Authored] internal Component? m_ExcludeTarget;
    [Authored] internal LookTargetMap? m_Map;

    private readonly List<ILookTarget> m_Found = [];
    private LookTargetFocusMessage? m_LastMessage;

    /// <summary>A target that is never chosen: the character's own.</summary>
    public ILookTarget? ExcludeTarget { get => m_ExcludeTarget.As<ILookTarget>(); set => m_ExcludeTarget = value as Component; }

    /// <summary>Where the targets are; unless set, the nearest map at or above the object.</summary>
    public LookTargetMap? Map { get => this.CachedInParents(ref m_Map); set => m_Map = value; }

    /// <summary>The fixed-step time of the last scan.</summary>
    public float LastScanTime { get => LastLookTime; set => LastLookTime = value; }

    /// <summary>The seconds since then.</summary>
    public float TimeSinceScan => TimeSinceLook;

    /// <summary>The way from the face to the right end of its view.</summary>
    public Vector2 ViewExtentVector => new(m_ViewExtent, 0f);

    private protected override void LookAbout()
    {
        if (Map is not { } map || Face is not { Position: var eyes }) return;

        var (closest, least) = (default(ILookTarget), float.PositiveInfinity);
        foreach (var target in map.GetTargets(eyes - ViewExtentVector, eyes + ViewExtentVector, m_Found))
        {
            var distance = Vector2.DistanceSquared(target.Position, eyes);
            if (distance < least && target != ExcludeTarget) (closest, least) = (target, distance);
        }

        if (closest is null) return;
        if (m_LastMessage?.Target != closest) m_LastMessage = new(closest);
        RigBehaviourMessage.Dispatch(this, m_LastMessage);
    }
}
