namespace VantoPlayset.Spots;

/// <summary>The per-frame logic of a fixture.</summary>
public interface ISpotDriver
{
    /// <summary>Drivers with a higher priority run first.</summary>
    int DriverPriority { get; }

    /// <summary>Does one frame's work.</summary>
    void UpdateDriver();
}

/// <summary>A part of a piece that reacts to spots.</summary>
public interface ISpotMessageReceiver
{
    /// <summary>Takes a message that a rule has routed here.</summary>
    void ReceiveMessage(SpotMessage message);
}

/// <summary>Something that spots can send messages to.</summary>
public interface ISpotMessageRouter
{
    /// <summary>Who hands them on.</summary>
    SpotMessageRouter? SpotMessageRouter { get; }
}
