using VantoPlayset.Core;
using VantoTouch;

namespace VantoPlayset.Looking;

/// <summary>Draws the characters' eyes for as long as a finger holds its body.</summary>
public sealed class GrabbedLookTarget : Component, ILookTarget, IGrabbable
{
    [Authored] internal Grabbable? m_Grabbable;
    [Authored] internal LookTargetMap? m_Map;

    public Grabbable? Grabbable => m_Grabbable.OrNull();

    /// <summary>The map that it enters; unless set, the nearest at or above it.</summary>
    public LookTargetMap? Map
    {
        get => this.CachedInParents(ref m_Map);
        set
        {
            if (value == m_Map) return;
            Deactivate();
            m_Map = value;
            if (Grabbable is { IsGrabbed: true }) Activate();
        }
    }

    public bool IsActive => Map?.Contains(this) ?? false;

    public Vector2 Position => Transform.XY;

    /// <summary>Enters the map.</summary>
    public void Activate() => Map?.AddPoint(this);

    /// <summary>Leaves the map.</summary>
    public void Deactivate() => m_Map.OrNull()?.RemovePoint(this);

    protected override void OnEnabled()
    {
        m_Grabbable?.OnGrab += OnGrab;
        m_Grabbable?.OnRelease += OnRelease;
    }

    protected override void OnDisabled()
    {
        m_Grabbable?.OnGrab -= OnGrab;
        m_Grabbable?.OnRelease -= OnRelease;
        Deactivate();
    }

    private void OnGrab(Grabbable grabbable, Touch touch) => Activate();

    private void OnRelease(Grabbable grabbable, Touch touch) => Deactivate();
}
