namespace VantoCore.Resources;

/// <summary>A load that failed before it began.</summary>
public sealed class ErrorAdaptor : ResourceReferenceAdaptor
{
    /// <summary>Carries the reason.</summary>
    public ErrorAdaptor(string error) => this.error = error;
}
