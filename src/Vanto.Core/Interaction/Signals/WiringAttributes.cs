namespace VantoSignalFlow;

/// <summary>Tells an author that a field takes a signal provider.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SignalAttribute : Attribute;

/// <summary>Tells an author that a field holds a value that is offered to others.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DataProviderAttribute : Attribute;

/// <summary>Tells an author that a field's reference has to play a role.</summary>
[AttributeUsage(AttributeTargets.Field)]
public class ImplementsAttribute(Type objectType, Type interfaceType) : Attribute
{
    /// <summary>The type of the reference.</summary>
    public Type ObjectType => objectType;

    /// <summary>The role.</summary>
    public Type InterfaceType => interfaceType;
}

/// <summary>Tells an author that a field takes a provider of values.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class DataReceiverAttribute(Type objectType, Type interfaceType) : ImplementsAttribute(objectType, interfaceType);
