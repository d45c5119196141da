using VantoPlayset.Sockets;

namespace Nestwick.Consumption;

/// <summary>Hands the conditions at and below it to a consumer, and starts that when a piece arrives that meets them.</summary>
public sealed class ConsumerDriver : Component
{
    [Authored] internal Socket?[] m_InputSockets = [];
    [Authored] internal Consumer? m_Consumer;

    private List<ICondition> Conditions => field ??= Object.GetAllInChildren<ICondition>();

    protected override void OnCreated()
    {
        foreach (var condition in Conditions) m_Consumer?.AddCondition(condition.Condition);
    }

    protected override void OnEnabled()
    {
        foreach (var socket in m_InputSockets) socket?.OnDidAttach += OnDidAttach;
    }

    protected override void OnDisabled()
    {
        foreach (var socket in m_InputSockets) socket?.OnDidAttach -= OnDidAttach;
    }

    private void OnDidAttach(Socket socket, ISocketable piece)
    {
        if (Conditions.TrueForAll(static condition => condition.Condition())) m_Consumer.OrNull()?.BeginConsumeCycle();
    }
}
