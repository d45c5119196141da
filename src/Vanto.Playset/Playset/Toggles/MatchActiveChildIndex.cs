using VantoSignalFlow;

namespace VantoPlayset.Toggles;

/// <summary>Has the toggle that it is handed follow the first active child of another object, and signals.</summary>
public sealed class MatchActiveChildIndex : SignalSource, IUnaryOperation
{
    [Authored] internal Component? m_TransformProvider;
    [Authored] internal int m_Offset;

    /// <summary>Who names the object to follow; only a component can.</summary>
    public ITransformProvider? TransformProvider
    {
        get => m_TransformProvider.As<ITransformProvider>();
        set => m_TransformProvider = value as Component;
    }

    /// <summary>The object to follow.</summary>
    public Transform? ReferenceTransform => TransformProvider?.Value.OrNull();

    /// <summary>What is added to the index that is found.</summary>
    public int Offset { get => m_Offset; set => m_Offset = value; }

    public void ApplyOperation(object? operand)
    {
        if (operand is not Toggle toggle || ReferenceTransform is not { } reference) return;
        for (var i = 0; i < reference.ChildCount; i++)
        {
            if (!reference.GetChild(i).Object.ActiveSelf) continue;
            toggle.ActiveIndex = i + m_Offset;
            RaiseSignal();
            return;
        }
    }
}
