using VantoCore.Depth;

namespace VantoSignalFlow;

/// <summary>Makes one depth layer the frontmost child of another on a signal, and passes the signal on if both exist.</summary>
public sealed class LayerParentSetter : SignalRelay
{
    [Authored] internal Component? m_ChildLayerProvider;
    [Authored] internal Component? m_ParentLayerProvider;

    /// <summary>Offers the layer that moves.</summary>
    public ILayerProvider? ChildLayerProvider
    {
        get => m_ChildLayerProvider.As<ILayerProvider>();
        set => m_ChildLayerProvider = value as Component;
    }

    /// <summary>Offers the layer that takes it.</summary>
    public ILayerProvider? ParentLayerProvider
    {
        get => m_ParentLayerProvider.As<ILayerProvider>();
        set => m_ParentLayerProvider = value as Component;
    }

    protected override void OnSignal()
    {
        if (ChildLayerProvider?.Value.OrNull() is not { } child || ParentLayerProvider?.Value.OrNull() is not { } parent) return;
        parent.Add(child);
        RaiseSignal();
    }
}
