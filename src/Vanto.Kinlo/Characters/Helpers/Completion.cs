namespace VantoKinlo.Utils;

/// <summary>Lets a routine wait for a callback: it yields this, which costs no frame if the callback has come already.</summary>
/// <typeparam name="T">What the callback brings.</typeparam>
internal sealed class Completion<T> : IWaitable
{
    /// <param name="start">Begins the work, and is given the callback.</param>
    public Completion(Action<Action<T?>> start) => start(result => (Result, KeepWaiting) = (result, false));

    public bool KeepWaiting { get; private set; } = true;

    public T? Result { get; private set; }
}
