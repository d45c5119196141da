using VantoKinlo.Utils.Routines;

namespace VantoKinlo.Rigs;

/// <summary>A property whose value takes frames to load. It loads on the shared runner, since rigs are built switched off.</summary>
/// <typeparam name="T">The kind of content.</typeparam>
public abstract class KinloProperty<T> : Component, IKinloProperty<T>
{
    private string? m_WantedValue;

    public event Action<IKinloProperty>? ValueDidChange;

    public event Action<IKinloProperty<T>>? TypedValueDidChange;

    public abstract string? PropertyName { get; }

    public abstract string? PropertyValue { get; }

    public abstract T? TypedValue { get; }

    public virtual void ApplyProperties(IReadOnlyDictionary<string, string?>? properties, Action<IKinloProperty>? onApplyCompleted)
    {
        if (RoutineRunner.Instance.StartRoutine(Apply(properties, onApplyCompleted)) is not null) return;
        Log.Warning($"No coroutine runner; not applying properties in {Object.Name}", this);
        onApplyCompleted?.Invoke(this);
    }

    /// <summary>The nearest property of a name at or above a component.</summary>
    internal static IKinloProperty<T>? Above(Component start, string? name) =>
        name is null ? null : start.Object.GetAllInParents<IKinloProperty<T>>().Find(property => property.PropertyName == name);

    /// <summary>Loads what a value names and takes it.</summary>
    private protected abstract IEnumerator ApplyValue(string? value);

    /// <summary>Whether a value that has loaded is still to be taken. One that was asked for later may have come first.</summary>
    private protected bool IsStillWanted(string? value) => this.IsAlive() && value == m_WantedValue;

    private protected void RaiseChange()
    {
        ValueDidChange?.Invoke(this);
        TypedValueDidChange?.Invoke(this);
    }

    private IEnumerator Apply(IReadOnlyDictionary<string, string?>? properties, Action<IKinloProperty>? onApplyCompleted)
    {
        if (properties is not null && PropertyName is { } name && properties.TryGetValue(name, out var value))
        {
            m_WantedValue = value;
            yield return ApplyValue(value);
        }
        onApplyCompleted?.Invoke(this);
    }
}
