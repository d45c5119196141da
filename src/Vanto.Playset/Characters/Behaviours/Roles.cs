using VantoCore.Assignables;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>A state of a rig, or a member of one.</summary>
public interface IRigBehaviour
{
    /// <summary>Begins.</summary>
    void Activate();

    /// <summary>Ends; it may be called without having begun.</summary>
    void Deactivate();

    /// <summary>Does one frame's work while it runs.</summary>
    void UpdateBehaviour();
}

/// <summary>Runs a list of behaviours as one. Changing the list activates and deactivates nothing.</summary>
public interface ICompoundBehaviour : IRigBehaviour
{
    /// <summary>Appends a member.</summary>
    void AddBehaviour(Component? behaviour);

    /// <summary>Takes the first occurrence of a member out.</summary>
    void RemoveBehaviour(Component? behaviour);

    /// <summary>Takes one member of a kind out and returns it, or null.</summary>
    T? RemoveBehaviour<T>() where T : Component;
}

/// <summary>Hands a message to a rig.</summary>
public interface IRigBehaviourMessageDispatcher
{
    /// <summary>Tells every receiver of the rig, inside the call.</summary>
    void DispatchMessage(RigBehaviourMessage? message);
}

/// <summary>A part of a rig that acts on its messages.</summary>
public interface IRigBehaviourMessageReceiver
{
    /// <summary>Acts on a message, or ignores it.</summary>
    void ReceiveMessage(RigBehaviourMessage? message);
}

/// <summary>Names a behaviour.</summary>
public interface IRigBehaviourProvider
{
    /// <summary>The behaviour.</summary>
    IRigBehaviour? Value { get; }
}

/// <summary>Something that can be given a behaviour to run.</summary>
public interface IAssignableRigBehaviour : IAssignable<IRigBehaviour?>;

/// <summary>Names something that can be given a behaviour.</summary>
public interface IAssignableRigBehaviourProvider
{
    /// <summary>Who takes the behaviour.</summary>
    IAssignableRigBehaviour? Value { get; }
}
