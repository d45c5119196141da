namespace Engine;

/// <summary>Named data that objects share by reference: meshes, clips, materials, settings.</summary>
public abstract class Asset : Node
{
    /// <summary>What logs and look-ups call the asset.</summary>
    public string Name { get; set; } = "";

    /// <inheritdoc/>
    public override string ToString() => $"{Name} ({GetType().Name})";

    internal void RaiseAuthored() => OnAuthored();

    internal void RaiseDestroyed() => OnDestroyed();

    /// <summary>Sets the defaults that the asset gets when an author makes it, and only then.</summary>
    protected virtual void OnAuthored() { }

    /// <summary>Gives back what the asset holds outside managed memory. Its fields stay readable.</summary>
    protected virtual void OnDestroyed() { }
}
