using VantoPlayset.Utils.Collections;

namespace VantoPlayset.Sockets;

/// <summary>Switches a type of component on the pieces that come into a socket, or on those that leave it.</summary>
public sealed class SetAttachedComponentTypeEnabled : Component
{
    [Authored] internal bool m_IsDetachMode;
    [Authored] internal Socket? m_Socket;
    [Authored] internal Component? m_SearchType;
    [Authored] internal bool m_EnabledValue;
    [Authored] internal bool m_IsSearchRecursive;

    private readonly List<Component> m_Found = [];

    /// <summary>Whether it acts on leaving pieces instead of arriving ones.</summary>
    public bool IsDetachMode => m_IsDetachMode;

    /// <summary>The socket.</summary>
    public Socket? Socket => m_Socket.OrNull();

    /// <summary>The type that is switched, which the author names by any component of it.</summary>
    public Type? SearchType => m_SearchType.OrNull()?.GetType();

    /// <summary>What the switch is set to.</summary>
    public bool EnabledValue => m_EnabledValue;

    /// <summary>Whether all such components of the piece are switched instead of the first.</summary>
    public bool IsSearchRecursive => m_IsSearchRecursive;

    protected override void OnEnabled()
    {
        if (m_IsDetachMode) m_Socket?.OnWillDetach += Switch;
        else m_Socket?.OnDidAttach += Switch;
    }

    protected override void OnDisabled()
    {
        m_Socket?.OnWillDetach -= Switch;
        m_Socket?.OnDidAttach -= Switch;
    }

    private void Switch(Socket socket, ISocketable piece)
    {
        if (piece.Socketable is not { } root || SearchType is not { } type) return;
        foreach (var component in new Snapshot<Component>(root.Object.GetAllInChildren(includeInactive: true, m_Found)))
        {
            if (!type.IsInstanceOfType(component)) continue;
            component.Enabled = m_EnabledValue;
            if (!m_IsSearchRecursive) return;
        }
    }
}
