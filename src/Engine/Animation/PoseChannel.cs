namespace Engine;

/// <summary>One number of an object's local pose.</summary>
public enum PoseChannel
{
    X,
    Y,
    Angle,
    ScaleX,
    ScaleY,
}
