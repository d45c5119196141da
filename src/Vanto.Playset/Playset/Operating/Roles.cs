namespace VantoPlayset.Spots;

/// <summary>Something that may act on the things that a station shows it.</summary>
public interface IOperator
{
    /// <summary>Acts on one thing, or leaves it.</summary>
    void Operate(object? operand);
}

/// <summary>Offers operators on demand.</summary>
public interface IOperatorsProvider
{
    /// <summary>The operators.</summary>
    IEnumerable<IOperator> Value { get; }
}
