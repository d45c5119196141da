using VantoPlayset.Core;

namespace VantoPlayset.Rigs;

/// <summary>Gives a part inertia: whenever a body is accelerated, it pushes the part's spring the other way.</summary>
/// <typeparam name="TSpring">The kind of spring.</typeparam>
public abstract class MotionReactor<TSpring> : Component where TSpring : Component, IForceable
{
    [Authored] internal Moveable? m_MotionSource;
    [Authored] internal TSpring? m_Spring;

    /// <summary>The body that is felt, with all those above it; unless set, the nearest at or above the object.</summary>
    public Moveable? MotionSource
    {
        get => this.CachedInParents(ref m_MotionSource);
        set
        {
            OnDisabled();
            m_MotionSource = value;
            if (IsActiveAndEnabled) OnEnabled();
        }
    }

    /// <summary>The spring that is pushed; unless authored, the one on the object.</summary>
    public TSpring? Spring => this.Cached(ref m_Spring);

    protected override void OnEnabled()
    {
        MotionSource?.OnDidAccelerate -= OnAccelerate;
        MotionSource?.OnDidAccelerate += OnAccelerate;
    }

    protected override void OnDisabled() => m_MotionSource?.OnDidAccelerate -= OnAccelerate;

    private void OnAccelerate(Moveable source, Vector2 acceleration) => Spring?.ApplyForce(-acceleration);
}

/// <summary>Lets a part swing back when its body sets off.</summary>
public sealed class RotatingMotionReactor : MotionReactor<RotationSpring>;

/// <summary>Lets a part shrink when its body is lifted.</summary>
public sealed class ScalingMotionReactor : MotionReactor<ScaleSpring>;

/// <summary>Lets a part squash when its body lands.</summary>
public sealed class StretchingMotionReactor : MotionReactor<StretchSpring>;
