namespace VantoPlayset.Scene.Restoring;

/// <summary>Something that can write down its state, and take it up again in a scene that was loaded afresh.</summary>
public interface IRestorableSceneObject
{
    /// <summary>What matches it with its record; unique in the scene.</summary>
    int Identifier { get; set; }

    /// <summary>Its state in plain values, which outlive the scene.</summary>
    object SaveState();

    /// <summary>Takes up a state; a record of another kind of object is ignored.</summary>
    void RestoreState(object? savedData);
}
