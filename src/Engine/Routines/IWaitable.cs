namespace Engine;

/// <summary>Something that a routine can yield to wait for: asked at once, then once a frame.</summary>
public interface IWaitable
{
    /// <summary>Whether the routine has to wait on.</summary>
    bool KeepWaiting { get; }
}
