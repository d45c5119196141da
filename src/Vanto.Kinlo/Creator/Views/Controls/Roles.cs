using VantoPlayset.Core;

namespace VantoKinlo.Creator.Views.Controls;

/// <summary>A control that shows a list of objects and keeps one of them selected.</summary>
public interface IControlView
{
    /// <summary>Another item is selected.</summary>
    event Action<SceneObject?>? SelectionDidChange;

    /// <summary>The selected item.</summary>
    SceneObject? SelectedSceneObject { get; }

    /// <summary>Where the selected item stands in the list.</summary>
    int SelectedIndex { get; set; }

    /// <summary>Selects an item; one that is not in the list changes nothing.</summary>
    void SetSelectedObject(SceneObject? selectedObject, bool isAnimated);

    /// <summary>Runs one frame of the control's own motion.</summary>
    void UpdateControlView();

    /// <summary>Ends a touch in progress and, where the control can, refuses or accepts further ones.</summary>
    void SetLock(bool isLocked);
}

/// <summary>A control that a <see cref="WheelController"/> runs, in two phases a frame.</summary>
public interface ISignalView
{
    /// <summary>Ends the touch in progress as if the finger had lifted.</summary>
    void CancelTouches();

    /// <summary>The second phase: followers read the signal, and everybody turns.</summary>
    void LateUpdateView();

    /// <summary>Sets the control up; further calls do nothing.</summary>
    void SetupView();

    /// <summary>The first phase: the holder of the signal moves and writes it.</summary>
    void UpdateView();
}

/// <summary>One entry of a control: an item in the cell that the control made for it.</summary>
public interface IControlElement
{
    /// <summary>The container made for the item.</summary>
    SceneObject? Cell { get; set; }

    /// <summary>The item.</summary>
    SceneObject? Element { get; set; }

    /// <summary>What the entry draws.</summary>
    MeshRenderer[] Meshes { get; }

    /// <summary>Draws the entry with another material.</summary>
    void SetMaterial(Material? material);
}

/// <summary>An entry whose cell moves by itself.</summary>
public interface IObjectElement : IControlElement
{
    /// <summary>What moves the cell.</summary>
    Moveable? ContainerMoveable { get; set; }
}

/// <summary>A panel that brings its controls in and takes them out.</summary>
public interface IControlContainer
{
    /// <summary>The panel is out.</summary>
    event Action? ControlDidHide;

    /// <summary>The panel starts to go.</summary>
    event Action? ControlWillHide;

    /// <summary>The panel is in place.</summary>
    event Action? ControlDidShow;

    /// <summary>The panel starts to come.</summary>
    event Action? ControlWillShow;

    /// <summary>Where the panel stands when shown.</summary>
    Transform? ShowTarget { get; set; }

    /// <summary>Where the panel stands when hidden.</summary>
    Transform? HideTarget { get; set; }

    /// <summary>Brings the panel in.</summary>
    void Show(bool isAnimated);

    /// <summary>Takes the panel out.</summary>
    void Hide(bool isAnimated);
}

/// <summary>A look with an on and an off state.</summary>
public interface IToggleControl
{
    /// <summary>Whether it shows as on.</summary>
    bool IsSelected { get; }

    /// <summary>Whether it has both looks.</summary>
    bool IsToggleable { get; }

    /// <summary>Changes to the other look.</summary>
    void Toggle();
}
