using VantoPlayset.Audio;
using VantoPlayset.Utils.Collections;
using VantoUtils;

namespace VantoPlayset.Effects.Rain;

/// <summary>Lets drops fall to the level of its own object, where each bursts into splashes that shrink away. Its owner steps it.</summary>
public class RainLayer : Component
{
    [Authored] internal float m_Gravity;
    [Authored] internal float m_SplashImpact;
    [Authored] internal int m_SplashDensity;
    [Authored] internal int m_SplashSpread;
    [Authored] internal float m_SplashDeviation;
    [Authored] internal float m_SplashDecay;
    [Authored] internal SceneObject? m_SplashAudio;

    private readonly List<Raindrop> m_Drops = [];
    private readonly List<Raindrop> m_Splashes = [];

    /// <summary>Raised with the point in the scene at which a drop has reached the ground.</summary>
    public event Action<Vector2>? OnImpact;

    /// <summary>The drops that fall.</summary>
    public IReadOnlyList<Raindrop> Drops => m_Drops;

    /// <summary>The splashes that fly.</summary>
    public IReadOnlyList<Raindrop> Splashes => m_Splashes;

    /// <summary>What each frame adds to the velocity of drops and splashes.</summary>
    public Vector2 Gravity => new(0f, -m_Gravity);

    /// <summary>Takes over a drop where it is.</summary>
    public void Add(Raindrop drop)
    {
        ParentRaindrop(drop);
        if (!m_Drops.Contains(drop)) m_Drops.Add(drop);
    }

    /// <summary>Hangs a drop under the layer, at its depth.</summary>
    public void ParentRaindrop(Raindrop drop)
    {
        drop.Moveable.SetParent(Transform);
        drop.Transform.LocalZ = 0f;
    }

    /// <summary>Does one frame of drops and splashes.</summary>
    [SceneCallable]
    public void UpdateLayer()
    {
        UpdateDrops();
        UpdateSplashes();
    }

    /// <summary>Does one frame of all drops.</summary>
    public void UpdateDrops()
    {
        foreach (var drop in new Snapshot<Raindrop>(m_Drops)) UpdateDrop(drop);
    }

    /// <summary>Does one frame of all splashes.</summary>
    public void UpdateSplashes()
    {
        foreach (var splash in new Snapshot<Raindrop>(m_Splashes)) UpdateSplash(splash);
    }

    /// <summary>Does one frame of a drop.</summary>
    public void UpdateDrop(Raindrop drop)
    {
        drop.UpdateRaindrop(Gravity);
        DetectImpact(drop);
    }

    /// <summary>Bursts a drop that is below the ground.</summary>
    public void DetectImpact(Raindrop drop)
    {
        if (drop.Moveable.LocalPosition.Y < 0f) Impact(drop);
    }

    /// <summary>Turns a drop into splashes on the ground.</summary>
    public void Impact(Raindrop drop)
    {
        var color = drop.Colorer?.Color ?? Rgba.White;
        var (point, velocity) = (GetImpactPoint(drop), drop.Moveable.LocalVelocity);
        RemoveDrop(drop);
        CreateSplash(color, point, velocity, drop.Pool as RaindropPool);
        NotifyImpact(point);
    }

    /// <summary>Gives a drop back to its pool.</summary>
    public void RemoveDrop(Raindrop drop)
    {
        m_Drops.Remove(drop);
        drop.Repool();
    }

    /// <summary>Makes the splashes and the sound of one impact, given in the layer's space.</summary>
    public void CreateSplash(Rgba color, Vector2 point, Vector2 velocity, RaindropPool? pool)
    {
        for (var i = 0; i < m_SplashDensity; i++) CreateSplashAt(color, point, velocity * -m_SplashImpact, pool);
        AudioUtil.PlayAudio(m_SplashAudio);
    }

    /// <summary>Sends off one splash, roughly with a velocity, if the pool has one.</summary>
    public void CreateSplashAt(Rgba color, Vector2 point, Vector2 velocity, RaindropPool? pool)
    {
        if (pool.OrNull()?.Depool() is not { } splash) return;
        ParentRaindrop(splash);
        splash.Colorer?.Color = color;
        splash.Moveable.LocalVelocity = RandomSplashRotation().Turn(velocity.WithZ(0f)).XY() * RandomSplashAttenuation();
        splash.Moveable.LocalPosition = point;
        m_Splashes.Add(splash);
        UpdateSplash(splash);
    }

    /// <summary>A turn within the spread, to either side.</summary>
    public Quaternion RandomSplashRotation() => Turns.AboutZ(MathUtil.RandomSign() * m_SplashSpread * Dice.Value);

    /// <summary>The share of its speed that a splash keeps.</summary>
    public float RandomSplashAttenuation() => 1f - m_SplashDeviation * Dice.Value;

    /// <summary>Raises <see cref="OnImpact"/> for a point in the layer's space.</summary>
    public void NotifyImpact(Vector2 point) => OnImpact?.Invoke(Transform.PointToScene(point.WithZ(0f)).XY());

    /// <summary>Does one frame of a splash, which falls through the ground while it shrinks.</summary>
    public void UpdateSplash(Raindrop splash)
    {
        splash.UpdateRaindrop(Gravity);
        splash.Scale *= 1f - m_SplashDecay;
        DetectDecay(splash);
    }

    /// <summary>Removes a splash that has shrunk away.</summary>
    public void DetectDecay(Raindrop splash)
    {
        if (splash.Scale < Raindrop.SmallestScale) RemoveSplash(splash);
    }

    /// <summary>Gives a splash back to its pool.</summary>
    public void RemoveSplash(Raindrop splash)
    {
        m_Splashes.Remove(splash);
        splash.Repool();
    }

    /// <summary>Where in the layer a drop that has crossed the ground line splashes.</summary>
    protected virtual Vector2 GetImpactPoint(Raindrop drop) => drop.Moveable.LocalPosition with { Y = 0f };
}
