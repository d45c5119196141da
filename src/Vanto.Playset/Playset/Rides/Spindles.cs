using VantoPlayset.Core;
using VantoTouch;

namespace VantoPlayset.Spots.Common;

/// <summary>The turning part of a spinner, with the handle and the touch area on its object.</summary>
public abstract class SpindleBase : Component
{
    [Authored] internal Grabbable? m_Grabbable;
    [Authored] internal Rotatable? m_Rotatable;
    [Authored] internal TouchArea? m_TouchArea;

    /// <summary>Whether a finger holds it.</summary>
    public Grabbable? Grabbable => this.Cached(ref m_Grabbable);

    /// <summary>What turns.</summary>
    public Rotatable? Rotatable => this.Cached(ref m_Rotatable);

    /// <summary>Where it can be touched.</summary>
    public TouchArea? TouchArea => this.Cached(ref m_TouchArea);

    /// <summary>The camera through which fingers are seen.</summary>
    public Camera? Camera => TouchArea?.Camera;
}

/// <summary>The spindle of a <see cref="SpinnerDriver"/>.</summary>
public sealed class Spinner : SpindleBase;

/// <summary>The spindle of a <see cref="SpinningRotatableDriver"/>.</summary>
public sealed class SpinningRotatable : SpindleBase;
