using VantoPlayset.Core;

namespace VantoPlayset.Rigs.Bird;

/// <summary>Steps a wing's flapper and then its spring.</summary>
public sealed class BirdWingDriver : RigPart
{
    [Authored] internal BirdWingFlapper? m_Flapper;
    [Authored] internal RotationSpring? m_Spring;

    /// <summary>The flapper; unless authored, the one on the object.</summary>
    public BirdWingFlapper? Flapper => this.Cached(ref m_Flapper);

    /// <summary>The spring; unless authored, the one on the object.</summary>
    public RotationSpring? Spring => this.Cached(ref m_Spring);

    public override void UpdateDriver()
    {
        Flapper?.UpdateFlapper();
        Spring?.ApplySpring();
    }
}
