using VantoPlayset.Toggles;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Shows a toggle's next look each time its state begins.</summary>
public sealed class ToggleOnBehaviour : RigBehaviour
{
    [Authored] internal Toggle? m_Toggle;

    /// <summary>The toggle; unless authored, the one on the object.</summary>
    public Toggle? Toggle => this.Cached(ref m_Toggle);

    /// <summary>Shows the next look.</summary>
    public void Trigger() => Toggle?.ToggleNext();

    public override void Activate() => Trigger();
}
