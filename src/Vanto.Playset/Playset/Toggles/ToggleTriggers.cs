using VantoPlayset.Core;
using VantoPlayset.Sockets;

namespace VantoPlayset.Toggles;

/// <summary>Advances a toggle when something happens.</summary>
public abstract class ToggleTrigger : Component
{
    [Authored] internal Toggle? m_Toggle;

    /// <summary>What is advanced.</summary>
    public virtual Toggle? Toggle => m_Toggle.OrNull();

    /// <summary>The authored toggle, or else the one on the trigger's own object.</summary>
    protected Toggle? AuthoredOrOwn => this.Cached(ref m_Toggle);

    /// <summary>Advances the toggle, if there is one.</summary>
    protected void Advance() => Toggle?.ToggleNext();

    private protected void Advance(Socket socket, ISocketable piece) => Advance();
}

/// <summary>Advances a toggle with each piece that comes into a socket.</summary>
public sealed class ToggleOnAttach : ToggleTrigger
{
    [Authored] internal Socket? m_Socket;

    protected override void OnEnabled() => m_Socket?.OnDidAttach += Advance;

    protected override void OnDisabled() => m_Socket?.OnDidAttach -= Advance;
}

/// <summary>Advances a toggle with each piece that comes into a socket or leaves it.</summary>
public sealed class ToggleOnAttachAndDetach : ToggleTrigger
{
    [Authored] internal Socket? m_Socket;

    protected override void OnEnabled()
    {
        m_Socket?.OnDidAttach += Advance;
        m_Socket?.OnDidDetach += Advance;
    }

    protected override void OnDisabled()
    {
        m_Socket?.OnDidAttach -= Advance;
        m_Socket?.OnDidDetach -= Advance;
    }
}

/// <summary>Advances a toggle with each tap on a sensor.</summary>
public sealed class ToggleOnPassiveTap : ToggleTrigger
{
    [Authored] internal PassiveTouchSensor? m_Sensor;

    protected override void OnAuthored() => (m_Toggle, m_Sensor) = (this.Get<Toggle>(), this.Get<PassiveTouchSensor>());

    protected override void OnEnabled() => m_Sensor?.OnTap += Advance;

    protected override void OnDisabled() => m_Sensor?.OnTap -= Advance;
}

/// <summary>Advances a toggle with each finger that comes down on a sensor; unless authored, both are those of its own object.</summary>
public sealed class ToggleOnPassiveTouch : ToggleTrigger
{
    [Authored] internal PassiveTouchSensor? m_Sensor;

    public override Toggle? Toggle => AuthoredOrOwn;

    protected override void OnEnabled() => this.Cached(ref m_Sensor)?.OnTrigger += Advance;

    protected override void OnDisabled() => m_Sensor?.OnTrigger -= Advance;
}

/// <summary>Advances a toggle in every frame in which a rotatable stands less than a degree past a multiple of an angle.</summary>
public sealed class ToggleWithRotation : ToggleTrigger
{
    [Authored] internal Rotatable? m_Rotatable;
    [Authored] internal float m_RotationInterval;

    protected override void OnFrame()
    {
        if (m_Rotatable.IsAlive() && MathF.Floor(m_Rotatable.Degrees % m_RotationInterval) == 0f) Advance();
    }
}
