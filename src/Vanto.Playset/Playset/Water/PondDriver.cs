using VantoPlayset.Core;
using VantoPlayset.Sockets;

namespace VantoPlayset.Spots.Water;

/// <summary>A stretch of water: it knows how far it reaches, and runs what floats in it and its waves.</summary>
public sealed class PondDriver : PondWaveDriver
{
    [Authored] internal float m_LeftBound;
    [Authored] internal float m_RightBound;
    [Authored] internal float m_WaterHeight;

    private PondSocketDriver? m_SocketDriver;

    /// <summary>What lets pieces float and sink: the first at or below the object.</summary>
    public PondSocketDriver? SocketDriver => this.CachedInChildren(ref m_SocketDriver);

    /// <summary>The left end of the water in the scene.</summary>
    public float LeftBound => Transform.XY.X + m_LeftBound;

    /// <summary>The right end of the water in the scene.</summary>
    public float RightBound => Transform.XY.X + m_RightBound;

    /// <summary>The height in the scene at which a body counts as wet.</summary>
    public float WaterHeight => Transform.XY.Y + m_WaterHeight;

    public override void UpdateDriver()
    {
        UpdateSockets();
        UpdateWaves();
    }

    /// <summary>Does one frame of what floats and sinks.</summary>
    public void UpdateSockets() => SocketDriver?.UpdateSockets();

    /// <summary>Whether a body is between the ends and not above the water, edges included.</summary>
    public bool IsInWater(Moveable moveable) =>
        moveable.Position is var at && ReachesTo(at.X) && at.Y <= WaterHeight;

    /// <summary>Whether a place along the scene is between the ends, edges included.</summary>
    public bool ReachesTo(float x) => x >= LeftBound && x <= RightBound;

    /// <summary>Takes the ends from the outermost sockets below it, and the height from the last.</summary>
    public void SetBounds()
    {
        var places = Object.GetAllInChildren<Socket>().ConvertAll(socket => socket.Position - Transform.XY);
        if (places.Count == 0) return;
        m_LeftBound = places.Min(place => place.X);
        m_RightBound = places.Max(place => place.X);
        m_WaterHeight = places[^1].Y;
    }

    protected override void OnAuthored() => SetBounds();
}
