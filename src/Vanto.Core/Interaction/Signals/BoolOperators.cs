namespace VantoSignalFlow;

/// <summary>Makes one flag of several; operands that offer none, and the operator itself, are passed over.</summary>
public abstract class BoolOperator : Component, IBoolProvider, IAuthoredHooks
{
    [Authored] internal List<Component?> m_Operands = [];

    /// <summary>The operands, in the order in which they are read.</summary>
    public List<Component?> Operands => m_Operands;

    public abstract bool Value { get; }

    /// <summary>Replaces each entry that offers no flag by the first component on its object that does.</summary>
    public static void Validate(List<Component?> list) => SignalWiring.Validate<IBoolProvider>(list);

    void IAuthoredHooks.BeforeSave() => Validate(m_Operands);

    private protected bool AnyReads(bool wanted)
    {
        foreach (var operand in m_Operands)
        {
            if (operand != this && operand.As<IBoolProvider>()?.Value == wanted) return true;
        }

        return false;
    }
}

/// <summary>True unless an operand is false.</summary>
public sealed class AndOperator : BoolOperator
{
    public override bool Value => !AnyReads(false);
}

/// <summary>True if an operand is true.</summary>
public sealed class OrOperator : BoolOperator
{
    public override bool Value => AnyReads(true);
}

/// <summary>The opposite of another flag; false without one.</summary>
public sealed class BoolInverter : Component, IBoolProvider
{
    [Authored] internal Component? m_BoolProvider;

    /// <summary>Where the other flag comes from.</summary>
    public IBoolProvider? BoolProvider { get => m_BoolProvider.As<IBoolProvider>(); set => m_BoolProvider = value as Component; }

    public bool Value => BoolProvider is { Value: false };
}
