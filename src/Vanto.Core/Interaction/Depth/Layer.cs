namespace VantoCore.Depth;

/// <summary>
/// A node of a depth tree. Its children stand in front of it in their order, each in a slot as thick as its own subtree,
/// so that no two layers share a depth.
/// </summary>
public partial class Layer : Component, IComparer<Layer>
{
    /// <summary>The depth that one layer takes for itself.</summary>
    public const float Spacing = 0.125f;

    private static readonly PerRun<bool> s_IsLayerRegistrationDisabled = new();

    private readonly List<Layer> m_ChildList = [];
    private readonly Dictionary<Layer, int> m_ChildTable = [];
    private Layer? m_Parent;
    private float m_Thickness;
    private Action<Layer>? m_DepthListeners;

    /// <summary>Whether anyone ever listened at or below this layer. Few do, and news of a depth skips all other branches.</summary>
    private bool m_IsHeard;

    /// <summary>Raised when this layer or one above it was given a depth, so that its rank may have changed.</summary>
    public event Action<Layer>? OnDepthDidChange
    {
        add
        {
            m_DepthListeners += value;
            MarkAsHeard();
        }
        remove => m_DepthListeners -= value;
    }

    /// <summary>The way to the front.</summary>
    public static Vector3 Direction => new(0f, 0f, -1f);

    /// <summary>Whether layers leave their trees alone when they go on and off; <see cref="RefreshTree(Layer)"/> catches up.</summary>
    public static bool IsLayerRegistrationDisabled
    {
        get => s_IsLayerRegistrationDisabled.Value;
        set => s_IsLayerRegistrationDisabled.Value = value;
    }

    /// <summary>The layer on the parent object. It is remembered: re-parent layers with <see cref="Insert"/>, not by transform.</summary>
    public Layer? Parent
    {
        get => m_Parent.IsAlive() ? m_Parent : m_Parent = Transform.Parent?.Object.Get<Layer>();
        set => m_Parent = value;
    }

    /// <summary>The layer at the back of the tree.</summary>
    public Layer Root => Parent?.Root ?? this;

    /// <summary>How many steps of <see cref="Spacing"/> the layer lies in front of its root.</summary>
    public int Rank => Maths.RoundToInt((Root.Transform.Position.Z - Transform.Position.Z) / Spacing);

    /// <summary>The depth that the layer takes with everything registered under it.</summary>
    public float Thickness
    {
        get => MathF.Max(Spacing, m_Thickness);
        set => m_Thickness = value;
    }

    /// <summary>The number of registered children.</summary>
    public int ChildCount => m_ChildList.Count;

    /// <summary>The registered children from back to front.</summary>
    public IReadOnlyList<Layer> ChildList => m_ChildList;

    /// <summary>The index of each registered child.</summary>
    public IReadOnlyDictionary<Layer, int> ChildTable => m_ChildTable;

    private float LocalDepth => -Transform.LocalZ;

    /// <summary>Builds a tree anew from the objects as they hang, leaving out those below the root that are switched off.</summary>
    public static void RefreshTree(Layer root) => RefreshBranch(root.Transform);

    /// <summary>Registers the layers of some objects anew, parents first; an object without a layer goes to its parent's depth.</summary>
    public static void RefreshTree(ReadOnlySpan<Transform> transforms)
    {
        foreach (var transform in transforms)
        {
            if (transform.Object.Get<Layer>() is { } layer) layer.Refresh();
            else transform.LocalZ = 0f;
        }
    }

    /// <summary>A copy of <see cref="ChildList"/>.</summary>
    public Layer[] GetChildren() => [.. m_ChildList];

    /// <summary>Whether a child is registered at an index.</summary>
    public bool ChildExistsAt(int index) => index >= 0 && index < ChildCount;

    /// <summary>Whether a layer is registered here.</summary>
    public bool Contains(Layer layer) => m_ChildTable.ContainsKey(layer);

    /// <summary>The index of a child; for an unregistered layer, the one that its place among the siblings would give it.</summary>
    public int IndexOf(Layer layer) =>
        m_ChildTable.TryGetValue(layer, out var index) ? index : ChildIndex(m_ChildList.BinarySearch(layer, this), ChildCount);

    public virtual int Compare(Layer? a, Layer? b) => Math.Sign((a?.Transform.SiblingIndex ?? -1) - (b?.Transform.SiblingIndex ?? -1));

    internal Layer? GetChildAt(int index) => ChildExistsAt(index) ? m_ChildList[index] : null;

    protected override void OnEnabled()
    {
        if (IsLayerRegistrationDisabled) return;
        Transform.LocalScale = Transform.LocalScale.WithZ(1f);
        Register();
    }

    protected override void OnDisabled() => Deregister();

    protected override void OnDestroyed() => Deregister();

    private static int ChildIndex(int index, int count) => Math.Min(index < 0 ? ~index : index, count);

    private static void RefreshBranch(Transform top)
    {
        RefreshTree([top]);
        for (var i = 0; i < top.ChildCount; i++)
        {
            if (top.GetChild(i) is { Object.ActiveSelf: true } child) RefreshBranch(child);
        }
    }

    private void Refresh()
    {
        // A parent that is not being rebuilt would count the children twice once they have registered again.
        if (Thickness > Spacing) ReportThickness(Spacing - Thickness);
        m_ChildList.Clear();
        m_ChildTable.Clear();
        (m_Parent, m_Thickness) = (null, 0f);
        Register();
    }

    private void Register()
    {
        if (Parent is { } parent && !parent.Contains(this)) parent.InsertChild(parent.IndexOf(this), this);
    }

    private void Deregister()
    {
        if (!IsLayerRegistrationDisabled) Parent?.RemoveChild(this);
    }
}
