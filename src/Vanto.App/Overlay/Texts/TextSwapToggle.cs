namespace VantoStore;

/// <summary>Shows one of two texts by the state of the toggle on the same object, from its first change on.</summary>
public class TextSwapToggle : Component
{
    [Authored] internal CanvasText? m_OffTextGraphic;
    [Authored] internal CanvasText? m_OnTextGraphic;

    private CanvasToggle? m_Toggle;

    /// <summary>The text that shows while the toggle is off.</summary>
    public CanvasText? OffTextGraphic => m_OffTextGraphic.OrNull();

    /// <summary>The text that shows while it is on.</summary>
    public CanvasText? OnTextGraphic => m_OnTextGraphic.OrNull();

    /// <summary>Hears of each change.</summary>
    public Action<TextSwapToggle>? OnValueChangedAction { get; set; }

    /// <summary>The state of the toggle.</summary>
    public bool IsOn { get => Toggle is { IsChecked: true }; set => Toggle?.IsChecked = value; }

    /// <summary>Gives both texts the same words.</summary>
    public virtual string Text
    {
        set
        {
            OffTextGraphic?.Text = value;
            OnTextGraphic?.Text = value;
        }
    }

    private CanvasToggle? Toggle => this.Cached(ref m_Toggle);

    /// <summary>Runs once the component listens to its toggle.</summary>
    protected virtual void OnAwake() { }

    /// <summary>Runs before it stops listening.</summary>
    protected virtual void OnWillDestroy() { }

    protected override void OnCreated()
    {
        Toggle?.Changed.Add(OnValueChanged);
        OnAwake();
    }

    protected override void OnDestroyed()
    {
        OnWillDestroy();
        m_Toggle?.Changed.Remove(OnValueChanged);
        OnValueChangedAction = null;
    }

    private void OnValueChanged(bool isOn)
    {
        OffTextGraphic?.Object.SetActive(!isOn);
        OnTextGraphic?.Object.SetActive(isOn);
        OnValueChangedAction?.Invoke(this);
    }
}
