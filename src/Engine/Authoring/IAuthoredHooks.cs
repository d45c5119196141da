namespace Engine;

/// <summary>For assets, components and records that derive something from their authored fields.</summary>
public interface IAuthoredHooks
{
    /// <summary>Runs before the authored fields are written to a content file.</summary>
    void BeforeSave() { }

    /// <summary>Runs after the authored fields were read or copied, possibly on a loading thread: leave the scene alone.</summary>
    void AfterLoad() { }
}
