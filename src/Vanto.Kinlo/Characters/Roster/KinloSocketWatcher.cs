using VantoPlayset.Sockets;

namespace VantoKinlo.Playset;

/// <summary>Hides an object while a socket holds something. In a playset a hat is not in its slot, but in the head's socket.</summary>
public sealed class KinloSocketWatcher : Component
{
    [Authored] internal Socket? m_Socket;
    [Authored] internal SceneObject? m_Target;

    protected override void OnEnabled()
    {
        m_Socket?.OnDidAttach += OnChange;
        m_Socket?.OnDidDetach += OnChange;
        UpdateTarget();
    }

    protected override void OnDisabled()
    {
        m_Socket?.OnDidAttach -= OnChange;
        m_Socket?.OnDidDetach -= OnChange;
    }

    private void OnChange(Socket socket, ISocketable piece) => UpdateTarget();

    private void UpdateTarget() => m_Target?.SetActive(m_Socket is not { IsEmpty: false });
}
