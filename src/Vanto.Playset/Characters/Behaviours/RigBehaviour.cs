namespace VantoPlayset.Rigs.Behaviours;

/// <summary>A behaviour that does nothing at the steps that it does not override.</summary>
public abstract class RigBehaviour : Component, IRigBehaviour
{
    public virtual void Activate() { }

    public virtual void Deactivate() { }

    public virtual void UpdateBehaviour() { }
}
