namespace VantoPlayset.Utils.Renderer;

/// <summary>Knows whether any of an object's renderers is seen.</summary>
public sealed class CompoundVisibilityObserver : Component
{
    [Authored] internal VisibilityObserver?[] m_Observers = [];
    private readonly HashSet<VisibilityObserver> m_Visible = [];

    /// <summary>Raised when the first renderer comes into view, and when the last has left it.</summary>
    public event Action<CompoundVisibilityObserver>? OnVisibilityChange;

    /// <summary>Whether any renderer was seen when the observer last listened.</summary>
    public bool IsVisible => m_Visible.Count > 0;

    /// <summary>Gives each active renderer at or below the object one observer; they are listened to from the next enabling on.</summary>
    public void CreateAndConnectObservers() => m_Observers = [.. Object.GetAllInChildren<Drawable>().Select(OnlyObserverOf)];

    protected override void OnEnabled()
    {
        m_Visible.Clear();
        m_Visible.EnsureCapacity(m_Observers.Length);
        foreach (var observer in m_Observers)
        {
            if (!observer.IsAlive()) continue;

            observer.OnVisibilityChange -= OnObserved;
            Note(observer);
            observer.OnVisibilityChange += OnObserved;
        }
    }

    protected override void OnDisabled()
    {
        foreach (var observer in m_Observers) observer?.OnVisibilityChange -= OnObserved;
    }

    private static VisibilityObserver OnlyObserverOf(Drawable renderer)
    {
        var observers = renderer.Object.GetAll<VisibilityObserver>();
        for (var i = observers.Count - 1; i > 0; i--) observers[i].DestroyNow();
        return renderer.Object.GetOrAdd<VisibilityObserver>();
    }

    private void OnObserved(VisibilityObserver observer)
    {
        var wasVisible = IsVisible;
        Note(observer);
        if (IsVisible != wasVisible) OnVisibilityChange?.Invoke(this);
    }

    private void Note(VisibilityObserver observer)
    {
        if (observer.Renderer is { IsVisible: true }) m_Visible.Add(observer);
        else m_Visible.Remove(observer);
    }
}
