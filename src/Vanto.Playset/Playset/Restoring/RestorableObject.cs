namespace VantoPlayset.Scene.Restoring;

/// <summary>A component that the scene's restorer finds and knows by a number.</summary>
public abstract class RestorableObject : Component, IRestorableSceneObject
{
    [Authored] internal int m_Identifier;

    public int Identifier { get => m_Identifier; set => m_Identifier = value; }

    public abstract object SaveState();

    public abstract void RestoreState(object? savedData);
}
