using VantoCore.Depth;
using VantoKinlo.Identifiers;
using VantoKinlo.Utils;
using VantoKinlo.Utils.Routines;
using VantoPlayset.Rigs;
using static VantoKinlo.KinloCharacterDefinition;

namespace VantoKinlo.Rigs;

/// <summary>The root of one part of a rig. It tells its slot when it comes and goes.</summary>
public sealed class KinloPart : Component, IIdentifiable
{
    [Authored] internal Asset? m_Identifiable;
    [Authored] internal MoveableAnchor?[] m_MoveableAnchors = [];
    [Authored] internal string? m_Identifier;
    private Layer? m_Layer;
    private KinloCharacter? m_Character;

    /// <summary>The id of the linked asset, or else its own; setting another one drops the link.</summary>
    public string? Identifier
    {
        get => m_Identifiable.As<IIdentifiable>() is { } linked ? linked.Identifier : m_Identifier;
        set
        {
            if (m_Identifiable.As<IIdentifiable>() is { } linked && linked.Identifier == value) return;
            (m_Identifiable, m_Identifier) = (null, value);
        }
    }

    /// <summary>The properties of the record that it was last built to.</summary>
    public Dictionary<string, string?>? Properties { get; set; }

    /// <summary>The anchors that follow the dock of its slot.</summary>
    public IReadOnlyList<MoveableAnchor?> MoveableAnchors => m_MoveableAnchors;

    /// <summary>The layer by which it goes into a slot.</summary>
    public Layer? Layer { get => this.Cached(ref m_Layer); set => m_Layer = value; }

    /// <summary>The rig that it belongs to.</summary>
    public KinloCharacter? Character => this.CachedInParents(ref m_Character);

    /// <summary>The slot that it is in.</summary>
    public KinloSlot? ParentSlot => this.GetInParents<KinloSlot>();

    /// <summary>Its own slots by id, as they were when this was first read.</summary>
    public IReadOnlyDictionary<string, KinloSlot> SlotLookup => field ??= CreateSlotLookup();

    /// <summary>Has the part's own properties take their values from a record, and calls back when all have.</summary>
    public void Assemble(KinloPartDefinition? partDefinition, Action<KinloPart>? onAssemblyCompleted)
    {
        if (RoutineRunner.Instance.StartRoutine(ApplyProperties(partDefinition, onAssemblyCompleted)) is not null) return;
        Log.Warning($"No coroutine runner; not assembling part {Object.Name}", this);
        onAssemblyCompleted?.Invoke(this);
    }

    /// <inheritdoc cref="Assemble"/>
    public void Retrofit(KinloPartDefinition? partDefinition, Action<KinloPart>? onRetrofitCompleted) =>
        Assemble(partDefinition, onRetrofitCompleted);

    /// <summary>Destroys the part. One that never woke gets no last callback, and would keep its place among the layers for ever.</summary>
    internal void Discard()
    {
        if (Layer is { } layer) layer.Parent?.DeregisterChild(layer);
        Object.Destroy();
    }

    protected override void OnCreated() => ParentSlot?.OnPartEnable(this);

    protected override void OnEnabled() => ParentSlot?.OnPartEnable(this);

    protected override void OnDisabled() => ParentSlot?.OnPartDisable(this);

    protected override void OnDestroyed() => ParentSlot?.OnPartDisable(this);

    private IEnumerator ApplyProperties(KinloPartDefinition? definition, Action<KinloPart>? completed)
    {
        yield return KinloPropertyUtil.ApplyInTurn(this.Own<IKinloPartProperty, KinloPart>(), definition?.Properties);
        completed?.Invoke(this);
    }

    private Dictionary<string, KinloSlot> CreateSlotLookup()
    {
        var lookup = new Dictionary<string, KinloSlot>();
        foreach (var slot in this.Own<KinloSlot, KinloPart>())
        {
            if (slot.Identifier is { Length: > 0 } id && !lookup.TryAdd(id, slot))
                Log.Warning($"Duplicate slot found in {slot.Object.Name} with ID {id}; ignoring", slot);
        }
        return lookup;
    }
}
