using VantoPlayset.Audio;

namespace VantoPlayset.Effects.Rain;

/// <summary>A point from which drops fall at a steady pace, for as long as somebody steps it.</summary>
public sealed class RaindropEmitter : Component
{
    [Authored] internal SceneObject? m_Audio;
    [Authored] internal Rgba m_Color;
    [Authored] internal RaindropPool? m_Source;
    [Authored] internal RainLayer? m_Destination;
    [Authored] internal float m_Interval;
    [Authored] internal float m_InitialPhase;

    /// <summary>The colour of the drops.</summary>
    public Rgba Color { get => m_Color; set => m_Color = value; }

    /// <summary>The seconds gathered towards the next drop.</summary>
    public float AccumulatedTime { get; set; }

    /// <summary>The seconds between two drops.</summary>
    public float Interval => m_Interval;

    /// <summary>The share of the first interval that has passed at the start.</summary>
    public float InitialPhase => m_InitialPhase;

    /// <summary>Where the drops come from.</summary>
    public RaindropPool? Source => m_Source.OrNull();

    /// <summary>The layer that takes them.</summary>
    public RainLayer? Destination => m_Destination.OrNull();

    /// <summary>The position in the scene.</summary>
    public Vector2 Position => Transform.XY;

    /// <summary>Counts one fixed step, and lets one drop fall if it is due.</summary>
    [SceneCallable]
    public void UpdateEmitter()
    {
        if (Source is null || Destination is null) return;
        AccumulatedTime += FrameClock.FixedStep;
        if (AccumulatedTime <= m_Interval) return;
        AccumulatedTime -= m_Interval;
        EmitRaindrop();
    }

    /// <summary>Lets a drop fall, if the pool has one, and sounds either way.</summary>
    [SceneCallable]
    public void EmitRaindrop()
    {
        if (Destination is { } layer && Source?.Depool() is { } drop)
        {
            drop.Colorer?.Color = m_Color;
            drop.Moveable.Position = Position;
            layer.Add(drop);
        }

        AudioUtil.PlayAudio(m_Audio);
    }

    protected override void OnFirstFrame() => AccumulatedTime = m_InitialPhase * m_Interval;
}
