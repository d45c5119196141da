using VantoPlayset.Core;

namespace VantoPlayset.Panning;

/// <summary>The friction that ends the coasting of the pan.</summary>
public sealed class PanDamper : Component
{
    [Authored] internal float m_Damping;

    /// <summary>The share of the velocity that each frame takes.</summary>
    public float Damping => Maths.Clamp01(m_Damping);

    /// <summary>Slows a body by one frame.</summary>
    public void ApplyDamping(Moveable? moveable) => moveable?.Damp(Damping);
}
