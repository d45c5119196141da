using VantoPlayset.Core;

namespace VantoPlayset.Effects.Fire;

/// <summary>One flame of a fire: its wave and its flicker.</summary>
public sealed class FireFlameDriver : Component
{
    private FireFlameWave? m_Wave;
    private FireFlameStretch? m_Stretch;
    private Moveable? m_Moveable;
    private Rotatable? m_Rotatable;

    /// <summary>The flame's body.</summary>
    public Moveable? Moveable => this.Cached(ref m_Moveable);

    /// <summary>What lets the flame lean.</summary>
    public Rotatable? Rotatable => this.Cached(ref m_Rotatable);

    /// <summary>Does one frame.</summary>
    public void UpdateFlame()
    {
        this.Cached(ref m_Wave)?.UpdateWave();
        this.CachedInChildren(ref m_Stretch)?.UpdateStretch();
    }

    /// <summary>Blows on the flame, which leans at once.</summary>
    public void ApplyForce(Vector2 force)
    {
        Rotatable?.ApplyForce(force);
        Rotatable?.ApplyVelocity();
    }
}
