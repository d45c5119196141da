using VantoPlayset.Core;

namespace VantoPlayset.Rigs;

/// <summary>Pairs a control point of a curve with the joint that swings it.</summary>
public sealed class BezierControlPoint
{
    /// <summary>The control point.</summary>
    [Authored] public Transform? ControlPoint;

    /// <summary>The joint.</summary>
    [Authored] public Rotatable? Rotatable;
}
