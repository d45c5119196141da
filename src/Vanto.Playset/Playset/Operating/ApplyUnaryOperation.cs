namespace VantoPlayset.Spots;

/// <summary>Operates on every operand, for as long as it is switched on.</summary>
public sealed class ApplyUnaryOperation : OperationHolder
{
    public override void Operate(object? operand)
    {
        if (IsActiveAndEnabled) ApplyOperation(Operation, operand);
    }
}
