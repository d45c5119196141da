namespace VantoStore;

/// <summary>A form item on a drop-down, which is focused while its list is open.</summary>
public sealed class DropDownFormItem : AbstractFormItem
{
    private List<string> m_DropdownOptions = [];

    /// <summary>What can be chosen.</summary>
    public List<string> OptionItems { get => m_DropdownOptions; set => Dropdown.Options = m_DropdownOptions = value; }

    /// <summary>The chosen option; empty if there is none.</summary>
    public string SelectedItemString => Validate() ? m_DropdownOptions[SelectedItemInt] : "";

    /// <summary>The index of the chosen option, which may lie outside the list.</summary>
    public int SelectedItemInt => Dropdown.SelectedIndex;

    public override bool RequiresKeyboardViewShift => false;

    private CanvasDropDown Dropdown => m_Item as CanvasDropDown ?? throw new InvalidOperationException($"{this} has no drop-down.");

    /// <summary>Counts the item as focused, without opening the list.</summary>
    public void SetItemAsFocused() => DispatchOnFocus();

    /// <summary>Counts it as not focused, without closing the list.</summary>
    public void SetItemAsUnFocused() => DispatchOnFocusLost();

    /// <summary>Choosing ends the focus.</summary>
    public void OnDropdownValueChanged(int selectedIndex) => DispatchOnFocusLost();

    public override bool Validate() => SelectedItemInt >= 0 && SelectedItemInt < m_DropdownOptions.Count;

    public override void ForceActivateItem()
    {
        DispatchOnFocus();
        Dropdown.Show();
    }

    public override void ForceDeactivateItem()
    {
        DispatchOnFocusLost();
        Dropdown.Hide();
    }

    public override void Repaint() { }

    protected override void OnCreated() => Dropdown.Changed.Add(OnDropdownValueChanged);

    protected override void OnFrame()
    {
        if (Dropdown.IsOpen == IsItemFocused) return;
        if (Dropdown.IsOpen) DispatchOnFocus();
        else DispatchOnFocusLost();
    }

    protected override void OnWillDestroy() => Dropdown.Changed.Remove(OnDropdownValueChanged);
}
