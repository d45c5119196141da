namespace VantoCore.Assignables;

/// <summary>A component that wants to be handed a value of some type.</summary>
public interface IAssignable<in T>
{
    /// <summary>Takes the value.</summary>
    void Assign(T value);
}
