using VantoPlayset.Core;

namespace VantoPlayset.Scene.Restoring;

/// <summary>Restores where a body is in the scene and how fast it goes. In panned content it has to come after the pan.</summary>
public class RestorableMoveable : RestorableObject
{
    [Authored] internal Moveable? m_Moveable;

    /// <summary>The body.</summary>
    public Moveable? Moveable => m_Moveable.OrNull();

    public override object SaveState() => new RestoreData(Moveable?.Position ?? default, Moveable?.Velocity ?? default);

    public override void RestoreState(object? savedData)
    {
        if (savedData is RestoreData data && Moveable is { } body) (body.Position, body.Velocity) = (data.Position, data.Velocity);
    }

    /// <summary>A body's record.</summary>
    public record RestoreData(Vector2 Position, Vector2 Velocity);
}

/// <summary>Restores a sliding panel.</summary>
public sealed class RestorableSlidingPanel : RestorableMoveable;

/// <summary>Restores a vehicle.</summary>
public sealed class RestorableVehicle : RestorableMoveable;
