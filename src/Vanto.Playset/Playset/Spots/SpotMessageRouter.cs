using VantoPlayset.Sockets;

namespace VantoPlayset.Spots;

/// <summary>Hands the messages of spots to the parts of a piece, by the rules at and below it.</summary>
public sealed class SpotMessageRouter : Component
{
    private Dictionary<Type, List<SpotMessageRouting>>? m_Routings;

    /// <summary>The rules by the class of spot, gathered once.</summary>
    public IReadOnlyDictionary<Type, List<SpotMessageRouting>> Routings => m_Routings ??= BuildRoutingsTable();

    /// <summary>Enters a rule into a table, unless something in it is missing.</summary>
    public static void AddRouting(SpotMessageRouting routing, Dictionary<Type, List<SpotMessageRouting>> table)
    {
        if (routing is not { SpotType: { } spotType, MessageType: not null, Receiver: not null }) return;
        if (!table.TryGetValue(spotType, out var rules)) table[spotType] = rules = [];
        rules.Add(routing);
    }

    /// <summary>Gathers the piece's rules. Those of the pieces that it happens to carry stay theirs.</summary>
    public Dictionary<Type, List<SpotMessageRouting>> BuildRoutingsTable()
    {
        var table = new Dictionary<Type, List<SpotMessageRouting>>();
        foreach (var routing in Object.GetAllInChildren<SpotMessageRouting>())
        {
            if (routing.GetInParents<Socketable>() == this.GetInParents<Socketable>()) AddRouting(routing, table);
        }

        return table;
    }

    /// <summary>Delivers a message to the receiver of every rule that matches it exactly.</summary>
    public void RouteMessage(SpotMessage? message)
    {
        if (message?.Sender.OrNull() is not { } sender || !Routings.TryGetValue(sender.GetType(), out var rules)) return;
        foreach (var rule in rules)
        {
            if (rule.MessageType == message.GetType()) rule.Receiver?.ReceiveMessage(message);
        }
    }
}
