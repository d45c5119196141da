using VantoPlayset.Sockets;

namespace Nestwick.Consumption;

/// <summary>Times the work of a station: a wait, then its consumers for as long as all conditions hold.</summary>
public sealed class Consumer : Component, ISocketDriver
{
    [Authored] internal float m_InitialDelay;
    [Authored] internal float m_NextConsumptionDelay;

    private readonly List<Func<bool>> m_Conditions = [];

    public int DriverPriority => 0;

    /// <summary>What each frame takes one step further; null while idle.</summary>
    public IEnumerator? Phase { get; private set; }

    private List<IPieceConsumer> Consumers => field ??= Object.GetAllInChildren<IPieceConsumer>();

    public void UpdateDriver() => Phase?.MoveNext();

    /// <summary>Adds something that has to hold for the work to go on.</summary>
    public void AddCondition(Func<bool> predicate) => m_Conditions.Add(predicate);

    /// <summary>Whether all conditions hold.</summary>
    public bool IsContentEligible() => m_Conditions.TrueForAll(static holds => holds());

    /// <summary>Starts the first wait, unless it is busy.</summary>
    public void BeginConsumeCycle() => Phase ??= WaitAndConsume(m_InitialDelay, onlyIfEligible: false);

    /// <summary>Lets all consumers begin, in their order.</summary>
    public void BeginConsume()
    {
        foreach (var consumer in Consumers) consumer.BeginConsume();
    }

    /// <summary>Lets all consumers end, and waits for the next round if there is more to do.</summary>
    public void EndConsume()
    {
        foreach (var consumer in Consumers) consumer.EndConsume();
        Phase = IsContentEligible() ? WaitAndConsume(m_NextConsumptionDelay, onlyIfEligible: true) : null;
    }

    protected override void OnEnabled() => SocketManager.Instance?.AddDriver(this);

    protected override void OnDisabled() => SocketManager.Instance?.RemoveDriver(this);

    private IEnumerator WaitAndConsume(float seconds, bool onlyIfEligible)
    {
        for (var waited = 0f; waited < seconds; waited += FrameClock.Delta) yield return null;
        Phase = !onlyIfEligible || IsContentEligible() ? Consume() : null;
    }

    private IEnumerator Consume()
    {
        if (!IsContentEligible())
        {
            Phase = null;
            yield break;
        }

        BeginConsume();
        while (IsContentEligible()) yield return null;
        EndConsume();
    }
}
