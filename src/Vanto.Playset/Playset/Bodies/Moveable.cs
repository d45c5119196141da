using VantoPlayset.Utils.Collections;

namespace VantoPlayset.Core;

/// <summary>
/// The body of everything that moves: a position, a velocity in units per frame, and events for both.
/// A body below another one hears that one's moves and pushes as its own.
/// </summary>
public sealed class Moveable : Component, IMoveableProvider
{
    [Authored] internal Vector2 m_LocalVelocity;

    private List<Moveable>? m_MoveableChildren;

    /// <summary>Raised with the change in scene space when this body or one above it has moved noticeably.</summary>
    public event Action<Moveable, Vector2>? OnDidMove;

    /// <summary>Raised with the change in scene space when the velocity of this body or one above it has changed noticeably.</summary>
    public event Action<Moveable, Vector2>? OnDidAccelerate;

    /// <summary>Raised when this body or one above it, which is the second argument, has got another parent.</summary>
    public event Action<Moveable, Moveable>? OnDidMoveInHierarchy;

    /// <summary>The parent as of the last <see cref="SetParent"/> or enabling; depth layers may have moved the object since.</summary>
    public Transform? Parent { get; private set; }

    /// <summary>The nearest body above, whose events this one shares.</summary>
    public Moveable? MoveableParent { get; private set; }

    /// <summary>The bodies that share this one's events.</summary>
    public IReadOnlyList<Moveable> MoveableChildren => m_MoveableChildren ??= [];

    /// <summary>The position in the scene.</summary>
    public Vector2 Position
    {
        get => Transform.XY;
        set => Move(InverseTransformVector(value - Position));
    }

    /// <summary>The position in the parent's space.</summary>
    public Vector2 LocalPosition
    {
        get => Transform.LocalXY;
        set => Move(value - LocalPosition);
    }

    /// <summary>The velocity in scene space.</summary>
    public Vector2 Velocity
    {
        get => TransformVector(m_LocalVelocity);
        set => Accelerate(InverseTransformVector(value - Velocity));
    }

    /// <summary>The velocity in the parent's space.</summary>
    public Vector2 LocalVelocity
    {
        get => m_LocalVelocity;
        set => Accelerate(value - m_LocalVelocity);
    }

    Moveable IMoveableProvider.Value => this;

    /// <summary>Lets a body and those below it feel a push that changes no velocity.</summary>
    public static void TriggerAccelerationEvent(Moveable? moveable, Vector2 acceleration) =>
        moveable.OrNull()?.NotifyAccelerate(acceleration);

    /// <summary>Moves by a step in the parent's space.</summary>
    public void Move(Vector2 localDelta)
    {
        if (localDelta == Vector2.Zero) return;
        Transform.LocalXY += localDelta;
        if (TransformVector(localDelta) is var delta && !delta.IsNearZero()) NotifyMove(delta);
    }

    /// <summary>Changes the velocity by a step in the parent's space.</summary>
    public void Accelerate(Vector2 localDelta)
    {
        if (localDelta == Vector2.Zero) return;
        m_LocalVelocity += localDelta;
        if (TransformVector(localDelta) is var delta && !delta.IsNearZero()) NotifyAccelerate(delta);
    }

    /// <summary>Takes a share of the velocity away, and all of one too small to notice, so that the body comes to a true rest.</summary>
    public void Damp(float share)
    {
        var slowed = m_LocalVelocity * (1f - share);
        LocalVelocity = slowed.IsNearZero() ? default : slowed;
    }

    /// <summary>Moves by one frame of the velocity.</summary>
    public void ApplyVelocity() => Move(m_LocalVelocity);

    /// <summary>Puts the body under another parent, or none, where it is seen.</summary>
    public void SetParent(Transform? parent)
    {
        if (parent == Parent) return;
        Transform.SetParent(parent);
        RefreshParent();
        NotifyMoveInHierarchy(this);
    }

    /// <summary>Maps a vector from the parent's space into the scene.</summary>
    public Vector2 TransformVector(Vector2 vector) => Transform.Parent?.VectorToScene(vector.WithZ(0f)).XY() ?? vector;

    /// <summary>Maps a vector from the scene into the parent's space.</summary>
    public Vector2 InverseTransformVector(Vector2 vector) => Transform.Parent?.VectorToLocal(vector.WithZ(0f)).XY() ?? vector;

    protected override void OnEnabled() => RefreshParent();

    protected override void OnDisabled() => RegisterWith(null);

    private void RefreshParent()
    {
        Parent = Transform.Parent;
        RegisterWith(IsActiveAndEnabled ? Parent?.Object.GetInParents<Moveable>() : null);
    }

    private void RegisterWith(Moveable? parent)
    {
        if (parent == MoveableParent) return;
        MoveableParent?.m_MoveableChildren?.Remove(this);
        MoveableParent = parent;
        if (parent is not null) (parent.m_MoveableChildren ??= []).Add(this);
    }

    private void NotifyMove(Vector2 delta)
    {
        OnDidMove?.Invoke(this, delta);
        foreach (var child in new Snapshot<Moveable>(m_MoveableChildren)) child.NotifyMove(delta);
    }

    private void NotifyAccelerate(Vector2 delta)
    {
        OnDidAccelerate?.Invoke(this, delta);
        foreach (var child in new Snapshot<Moveable>(m_MoveableChildren)) child.NotifyAccelerate(delta);
    }

    private void NotifyMoveInHierarchy(Moveable moveRoot)
    {
        OnDidMoveInHierarchy?.Invoke(this, moveRoot);
        foreach (var child in new Snapshot<Moveable>(m_MoveableChildren)) child.NotifyMoveInHierarchy(moveRoot);
    }
}
