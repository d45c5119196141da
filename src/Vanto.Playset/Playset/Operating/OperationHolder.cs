using VantoSignalFlow;

namespace VantoPlayset.Spots;

/// <summary>An operator that hands the operands which it accepts to one operation.</summary>
public abstract class OperationHolder : Component, IOperator
{
    [Authored] internal Component? m_Operation;

    /// <summary>What is done to an operand.</summary>
    public IUnaryOperation? Operation { get => m_Operation.As<IUnaryOperation>(); set => m_Operation = value as Component; }

    /// <summary>Applies an operation to an operand, if both exist.</summary>
    public static void ApplyOperation(IUnaryOperation? operation, object? operand)
    {
        if (operand.OrNull() is not null) operation?.ApplyOperation(operand);
    }

    public abstract void Operate(object? operand);
}
