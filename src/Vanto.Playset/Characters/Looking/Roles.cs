using VantoPlayset.Looking;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>A behaviour that is told what to look at.</summary>
public interface ILookBehaviour : IRigBehaviour
{
    /// <summary>What is looked at; only a component can be.</summary>
    ILookTarget? Target { get; set; }
}

/// <summary>Has a say in how far a head tilts.</summary>
public interface IHeadTiltingModifier
{
    /// <summary>The degrees that are left of a wanted tilt.</summary>
    float GetModifiedHeadTilt(float tilt);
}

/// <summary>Offers a behaviour for some targets.</summary>
public interface IConditionalLookBehaviourProvider
{
    /// <summary>The behaviour to run while looking at a target, or null.</summary>
    IRigBehaviour? GetBehaviour(ILookTarget? target);
}
