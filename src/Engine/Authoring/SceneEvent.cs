namespace Engine;

/// <summary>
/// An event for an authored field: its stored calls are saved and cloned with the content and run first, while its listeners
/// belong to the running game. An exception costs only the call or the listener that threw it.
/// </summary>
public abstract class SceneEventBase
{
    [Authored] private List<SceneCall> m_Calls = [];

    private protected SceneEventBase() { }

    /// <summary>Stores a call of a component's <see cref="SceneCallableAttribute"/> method.</summary>
    public void Store(Action method) => Store(SceneCall.Of(method, SceneCall.Passes.Nothing));

    /// <summary>Stores a call with a fixed argument: an int, a float, a bool, a text or a node.</summary>
    public void Store<TArgument>(Action<TArgument> method, TArgument argument) => Store(SceneCall.Of(method, argument));

    private protected void Store(SceneCall call) => m_Calls.Add(call);

    private protected void RunStored<T>(T value)
    {
        for (var i = 0; i < m_Calls.Count; i++) m_Calls[i]?.Run(value);
    }
}

/// <summary>A scene event that says nothing more than that it happened.</summary>
public sealed class SceneEvent : SceneEventBase
{
    private Action? m_Listeners;

    /// <summary>Adds a listener, even if it is there already.</summary>
    public void Add(Action listener) => m_Listeners += listener;

    /// <summary>Takes a listener away once.</summary>
    public void Remove(Action listener) => m_Listeners -= listener;

    /// <summary>Takes all listeners away; the stored calls stay.</summary>
    public void RemoveAll() => m_Listeners = null;

    /// <summary>Runs the stored calls and then the listeners.</summary>
    public void Raise()
    {
        RunStored(default(ValueTuple));
        Guarded.Run(m_Listeners);
    }
}

/// <summary>A scene event that carries a value.</summary>
public sealed class SceneEvent<T> : SceneEventBase
{
    private Action<T>? m_Listeners;

    /// <summary>Stores a call that is given the event's value.</summary>
    public void Store(Action<T> method) => Store(SceneCall.Of(method, SceneCall.Passes.EventValue));

    /// <inheritdoc cref="SceneEvent.Add"/>
    public void Add(Action<T> listener) => m_Listeners += listener;

    /// <inheritdoc cref="SceneEvent.Remove"/>
    public void Remove(Action<T> listener) => m_Listeners -= listener;

    /// <inheritdoc cref="SceneEvent.RemoveAll"/>
    public void RemoveAll() => m_Listeners = null;

    /// <inheritdoc cref="SceneEvent.Raise"/>
    public void Raise(T value)
    {
        RunStored(value);
        Guarded.Run(m_Listeners, value);
    }
}
