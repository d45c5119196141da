namespace Nestwick.Consumption;

/// <summary>Has a say in whether a station may work on what it holds.</summary>
public interface ICondition
{
    /// <summary>Whether it may.</summary>
    bool Condition();
}

/// <summary>Does its share of a station's work.</summary>
public interface IPieceConsumer
{
    /// <summary>Runs when the work begins.</summary>
    void BeginConsume();

    /// <summary>Runs when the work is done or broken off.</summary>
    void EndConsume();
}
