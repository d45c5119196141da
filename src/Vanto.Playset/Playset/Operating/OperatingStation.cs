using VantoPlayset.Utils.Collections;
using VantoSignalFlow;

namespace VantoPlayset.Spots;

/// <summary>On each signal shows every operand to every operator, and passes the signal on.</summary>
public sealed class OperatingStation : SignalRelay
{
    [Authored] internal Component? m_OperatorProvider;
    [Authored] internal Component? m_OperandProvider;
    private readonly List<IOperator> m_Operators = [];
    private readonly List<object> m_Operands = [];

    /// <summary>Who names the operators.</summary>
    public IOperatorsProvider? OperatorProvider => m_OperatorProvider.As<IOperatorsProvider>();

    /// <summary>Who names the operands; it is asked anew for each operator.</summary>
    public IEnumerableObjectsProvider? OperandProvider => m_OperandProvider.As<IEnumerableObjectsProvider>();

    protected override void OnSignal()
    {
        if (OperatorProvider is { } operators && OperandProvider is { } operands)
        {
            foreach (var each in Walk(operators.Value, m_Operators))
            {
                foreach (var operand in Walk(operands.Value, m_Operands)) each.Operate(operand);
            }
        }
        RaiseSignal();
    }

    // A station may be signalled every frame, and enumerating through the interface would allocate each time.
    private static Snapshot<T> Walk<T>(IEnumerable<T> items, List<T> scratch) where T : class
    {
        scratch.Clear();
        scratch.AddRange(items);
        return new(scratch);
    }
}
