namespace Engine;

/// <summary>A piece of behaviour or data on a <see cref="SceneObject"/>. Only the callbacks that a type overrides cost time.</summary>
public abstract class Component : Node
{
    private bool m_Enabled = true;

    /// <summary>The object that carries the component.</summary>
    public SceneObject Object { get; internal set; } = null!;

    /// <summary>The place of that object.</summary>
    public Transform Transform => Object.Transform;

    /// <summary>The component's own switch; the enabled or disabled callback runs inside the change.</summary>
    public bool Enabled
    {
        get => m_Enabled;
        set
        {
            if (m_Enabled == value) return;
            m_Enabled = value;
            if (WasCreated) Waking.Sync(this);
        }
    }

    /// <summary>Whether the component is switched on and its object is active in the hierarchy.</summary>
    public bool IsActiveAndEnabled => m_Enabled && Object.ActiveInHierarchy && Life < Life.Dying;

    internal ComponentKind Kind { get; set; } = null!;

    internal bool WasCreated { get; set; }

    /// <summary>Whether the last of the two callbacks that it got was enabled, not disabled.</summary>
    internal bool IsOn { get; set; }

    internal bool HadFirstFrame { get; set; }

    /// <summary>The callback lists that hold a slot for the component.</summary>
    internal Callbacks Listed { get; set; }

    internal int RoutineCount { get; set; }

    /// <summary>Runs an iterator up to its first wait, and on from there frame by frame; null if the object is not active.</summary>
    public Routine? StartRoutine(IEnumerator steps) => RoutineScheduler.Start(this, steps);

    /// <summary>Stops a routine by its handle; nothing happens for none or for one that has ended.</summary>
    public void StopRoutine(Routine? routine) => routine?.Stop();

    /// <summary>Stops the routine of this component that was started with this very iterator.</summary>
    public void StopRoutine(IEnumerator steps) => RoutineScheduler.Stop(this, steps);

    /// <summary>Stops every routine of this component.</summary>
    public void StopAllRoutines() => RoutineScheduler.Stop(this, null);

    /// <inheritdoc/>
    public override string ToString() => $"{Object?.Name} ({GetType().Name})";

    /// <summary>Runs one callback; whatever it throws is logged and goes no further.</summary>
    internal void Raise(Callbacks callback, bool flag = false)
    {
        try
        {
            switch (callback)
            {
                case Callbacks.Frame: OnFrame(); break;
                case Callbacks.AfterUpdate: OnAfterUpdate(); break;
                case Callbacks.FixedStep: OnFixedStep(); break;
                case Callbacks.Input: OnInput(); break;
                case Callbacks.Gui: OnGui(); break;
                case Callbacks.FirstFrame: OnFirstFrame(); break;
                case Callbacks.Created: OnCreated(); break;
                case Callbacks.Enabled: OnEnabled(); break;
                case Callbacks.Disabled: OnDisabled(); break;
                case Callbacks.Destroyed: OnDestroyed(); break;
                case Callbacks.Paused: OnPaused(flag); break;
                case Callbacks.Focused: OnFocused(flag); break;
                case Callbacks.Quit: OnQuit(); break;
            }
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
        }
    }

    internal void RaiseAuthored() => OnAuthored();

    /// <summary>Sets the defaults and wiring that the component gets when an author adds it, and only then.</summary>
    protected virtual void OnAuthored() { }

    /// <summary>Runs once, when the object is first active, even if the component is switched off.</summary>
    protected virtual void OnCreated() { }

    /// <summary>Runs whenever the component comes to be switched on and active.</summary>
    protected virtual void OnEnabled() { }

    /// <summary>Runs once, before the component's first frame, after-update or fixed-step callback.</summary>
    protected virtual void OnFirstFrame() { }

    /// <summary>Runs at the start of each frame, right after input was read: the place to dispatch it.</summary>
    protected virtual void OnInput() { }

    /// <summary>Runs for each whole step of the fixed-step clock.</summary>
    protected virtual void OnFixedStep() { }

    /// <summary>Runs each frame.</summary>
    protected virtual void OnFrame() { }

    /// <summary>Runs each frame, after all frame callbacks and routines.</summary>
    protected virtual void OnAfterUpdate() { }

    /// <summary>Runs for each pass of the immediate-mode <see cref="Gui"/>: at least twice a frame, after all updates.</summary>
    protected virtual void OnGui() { }

    /// <summary>Runs whenever the component ceases to be switched on and active, and before it is destroyed.</summary>
    protected virtual void OnDisabled() { }

    /// <summary>Runs once at destruction, if the created callback ever ran.</summary>
    protected virtual void OnDestroyed() { }

    /// <summary>Runs when the window is minimised and when it is restored, strictly in turn.</summary>
    protected virtual void OnPaused(bool paused) { }

    /// <summary>Runs when the window gains or loses the keyboard.</summary>
    protected virtual void OnFocused(bool focused) { }

    /// <summary>Runs when the game ends, before anything is destroyed.</summary>
    protected virtual void OnQuit() { }
}
