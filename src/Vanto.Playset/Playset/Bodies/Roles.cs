namespace VantoPlayset.Core;

/// <summary>Something that has a body.</summary>
public interface IMoveable
{
    /// <summary>The body.</summary>
    Moveable? Moveable { get; }
}

/// <summary>Something that has a mass.</summary>
public interface IMass
{
    /// <summary>What forces on it are divided by.</summary>
    float Mass { get; }
}

/// <summary>Something that can be pushed.</summary>
public interface IForceable
{
    /// <summary>Pushes it for one frame with a force in scene space.</summary>
    void ApplyForce(Vector2 force);
}

/// <summary>Something that can be twisted.</summary>
public interface ITorqueable
{
    /// <summary>Twists it for one frame, counter-clockwise positive.</summary>
    void ApplyTorque(float torque);
}

/// <summary>Hands a body to components that are driven by signals.</summary>
public interface IMoveableProvider
{
    /// <summary>The body.</summary>
    Moveable? Value { get; }
}
