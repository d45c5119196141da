namespace VantoStore;

/// <summary>Gives one control of a form the face that all share: focus with two callbacks, and a value that is valid or not.</summary>
public abstract class AbstractFormItem : Component
{
    [Authored] internal CanvasControl? m_Item;

    /// <summary>Raised when the item gains the focus.</summary>
    public Action<AbstractFormItem>? OnFocus { get; set; }

    /// <summary>Raised when it has lost the focus.</summary>
    public Action<AbstractFormItem>? OnFocusLost { get; set; }

    /// <summary>Whether the item counts as focused.</summary>
    public bool IsItemFocused { get; set; }

    /// <summary>Asks the navigation to place the item anew, as its height may have changed.</summary>
    public bool RequestKeyboardShiftReposition { get; set; }

    /// <summary>The control.</summary>
    public CanvasControl? Item => m_Item.OrNull();

    /// <inheritdoc cref="Validate"/>
    public bool IsItemValid => Validate();

    /// <summary>Whether the form makes room for a keyboard while the item is focused.</summary>
    public abstract bool RequiresKeyboardViewShift { get; }

    /// <summary>Gives the control the focus.</summary>
    public abstract void ForceActivateItem();

    /// <summary>Takes the focus from the control.</summary>
    public abstract void ForceDeactivateItem();

    /// <summary>Brings the item's own texts up to date with the language.</summary>
    public abstract void Repaint();

    /// <summary>Whether the value will do.</summary>
    public abstract bool Validate();

    /// <summary>Counts the item as focused, and says so.</summary>
    public void DispatchOnFocus()
    {
        IsItemFocused = true;
        OnFocus?.Invoke(this);
    }

    /// <summary>Counts the item as not focused, and says so.</summary>
    public void DispatchOnFocusLost()
    {
        IsItemFocused = false;
        OnFocusLost?.Invoke(this);
    }

    /// <summary>Stops listening to the control.</summary>
    protected abstract void OnWillDestroy();

    protected override void OnDestroyed()
    {
        StopAllRoutines();
        OnWillDestroy();
        OnFocus = OnFocusLost = null;
    }
}
