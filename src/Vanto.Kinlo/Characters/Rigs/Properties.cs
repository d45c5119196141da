namespace VantoKinlo.Rigs;

/// <summary>Turns one of a record's properties into a look or a sound.</summary>
public interface IKinloProperty
{
    /// <summary>Raised when the value has changed.</summary>
    event Action<IKinloProperty>? ValueDidChange;

    /// <summary>The key that it reads.</summary>
    string? PropertyName { get; }

    /// <summary>The value as a record holds it.</summary>
    string? PropertyValue { get; }

    /// <summary>Takes its value from a map if that has one, and calls back exactly once, now or in a later frame.</summary>
    void ApplyProperties(IReadOnlyDictionary<string, string?>? properties, Action<IKinloProperty>? onApplyCompleted);
}

/// <summary>A property whose value names content.</summary>
/// <typeparam name="T">The kind of content.</typeparam>
public interface IKinloProperty<T> : IKinloProperty
{
    /// <summary>Raised when the value has changed, after <see cref="IKinloProperty.ValueDidChange"/>.</summary>
    event Action<IKinloProperty<T>>? TypedValueDidChange;

    /// <summary>The content.</summary>
    T? TypedValue { get; }
}

/// <summary>A property of the whole character.</summary>
public interface IKinloCharacterProperty : IKinloProperty;

/// <inheritdoc cref="IKinloCharacterProperty"/>
public interface IKinloCharacterProperty<T> : IKinloProperty<T>, IKinloCharacterProperty;

/// <summary>A property of the nearest part.</summary>
public interface IKinloPartProperty : IKinloProperty;

/// <inheritdoc cref="IKinloPartProperty"/>
public interface IKinloPartProperty<T> : IKinloProperty<T>, IKinloPartProperty;
