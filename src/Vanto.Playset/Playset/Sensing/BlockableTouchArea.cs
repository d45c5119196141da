using VantoCore.Depth;
using VantoTouch;

namespace VantoPlayset.Core;

/// <summary>A touch area that cannot be touched through a blocking collider in front of it, such as a closed door.</summary>
public sealed class BlockableTouchArea : TouchArea
{
    /// <summary>One bit for each render layer whose colliders block.</summary>
    [Authored] public int BlockerLayer;

    private readonly List<Collider2D> m_Blockers = [];

    public override bool HitTest(Vector2 screenPoint)
    {
        if (!base.HitTest(screenPoint)) return false;
        if (Camera is not { } camera) return true;

        var bounds = Bounds;
        var point = CameraUtils.ScreenToScenePoint(screenPoint, Transform, camera).XY();
        if (!bounds.Contains(point.WithZ(bounds.Center.Z))) return true;

        var isBlocked = false;
        foreach (var blocker in Collider2D.FindOverlapping(Rect.Around(bounds.Center.XY(), bounds.Size.XY()), BlockerLayer, m_Blockers))
        {
            isBlocked |= IsInFront(blocker) && blocker.Contains(point);
        }

        return !isBlocked;
    }

    private bool IsInFront(Collider2D blocker)
    {
        if (this.Get<Layer>() is not { } own) return true;
        if (blocker.Get<Layer>() is { } layer) return layer.Rank >= own.Rank;
        Log.Warning($"The collider on \"{blocker.Object}\" has no depth layer and will not block the touch area on \"{Object}\".", blocker);
        return false;
    }
}
