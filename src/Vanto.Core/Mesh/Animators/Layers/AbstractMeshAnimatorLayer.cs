using System.Text.RegularExpressions;

namespace VantoMesh;

/// <summary>The child of a <see cref="MeshAnimator"/> that draws one layer; its object's name, such as "L0002", says which.</summary>
public abstract partial class AbstractMeshAnimatorLayer : Component
{
    /// <summary>Whether the layer can be seen.</summary>
    public abstract bool IsVisible { get; }

    /// <summary>The box around what it shows.</summary>
    public abstract Box3 Bounds { get; }

    /// <summary>Whether the animator has given it up, so that it only waits for the next flush.</summary>
    internal bool IsDiscarded { get; set; }

    [GeneratedRegex(@"^L([0-9]{4})\z")]
    private static partial Regex NameToIndexPattern { get; }

    /// <summary>The name of the child for a layer; none for a negative index.</summary>
    public static string? IndexToName(int index) => index < 0 ? null : $"L{index:0000}";

    /// <summary>The layer that a name stands for, or -1.</summary>
    public static int NameToIndex(string? name) => name is not null && NameToIndexPattern.IsMatch(name) ? int.Parse(name.AsSpan(1)) : -1;

    /// <summary>Shows a mesh, or nothing.</summary>
    public abstract void ApplyMesh(TriangleMesh? mesh);
}
