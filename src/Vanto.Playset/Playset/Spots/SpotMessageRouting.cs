using VantoPlayset.Utils.PropertyAttributes;

namespace VantoPlayset.Spots;

/// <summary>One rule of a piece: this kind of message from this kind of spot goes to this receiver.</summary>
public sealed class SpotMessageRouting : Component
{
    [Authored, Subclass(typeof(Spot))] internal string? m_SpotType;
    [Authored, Subclass(typeof(SpotMessage))] internal string? m_MessageType;
    [Authored] internal Component? m_Receiver;

    /// <summary>The exact class of the spot, or null if the authored name names none.</summary>
    public Type? SpotType => GameTypes.Find(m_SpotType);

    /// <summary>The exact class of the message, or null if the authored name names none.</summary>
    public Type? MessageType => GameTypes.Find(m_MessageType);

    /// <summary>Who gets the message.</summary>
    public ISpotMessageReceiver? Receiver => m_Receiver.As<ISpotMessageReceiver>();
}
