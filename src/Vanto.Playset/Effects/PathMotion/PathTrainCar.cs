using VantoPaths;
using VantoPlayset.Core;

namespace VantoPlayset.PathMotion;

/// <summary>Says how long a car of a train is, where it meets the path, and what moves it.</summary>
public sealed class PathTrainCar : Component
{
    [Authored] internal Grabbable? m_Grabbable;
    [Authored] internal PathBodyTangent? m_PathBodyTangent;
    [Authored] internal Transform? m_LeftPathContact, m_RightPathContact;
    [Authored] internal Transform? m_LeftEdge, m_RightEdge;

    /// <summary>What a finger holds it by, if anything.</summary>
    public Grabbable? Grabbable { get => m_Grabbable.OrNull(); set => m_Grabbable = value; }

    /// <summary>The axle.</summary>
    public PathBodyTangent? PathBodyTangent { get => m_PathBodyTangent.OrNull(); set => m_PathBodyTangent = value; }

    /// <summary>Where the left body meets the path.</summary>
    public Transform? LeftPathContact { get => m_LeftPathContact.OrNull(); set => m_LeftPathContact = value; }

    /// <summary>Where the right body meets the path.</summary>
    public Transform? RightPathContact { get => m_RightPathContact.OrNull(); set => m_RightPathContact = value; }

    /// <summary>The left end.</summary>
    public Transform? LeftEdge { get => m_LeftEdge.OrNull(); set => m_LeftEdge = value; }

    /// <summary>The right end.</summary>
    public Transform? RightEdge { get => m_RightEdge.OrNull(); set => m_RightEdge = value; }
}
