using VantoCore.Depth;
using VantoUtils;

namespace VantoPlayset.Effects.Rain;

/// <summary>Throws drops from a pool, flies them at the depth of a layer, and gives them back once they have shrunk away.</summary>
public abstract class SplatSource : Component
{
    [Authored] internal int m_Density;
    [Authored] internal float m_Directionality;
    [Authored] internal float m_Impact;
    [Authored] internal float m_ImpactDeviation;
    [Authored] internal float m_AngleDeviation;
    [Authored] internal float m_Gravity;
    [Authored] internal int m_Hold;
    [Authored] internal float m_Decay;
    [Authored] internal RaindropPool? m_Pool;

    private readonly List<(Raindrop Drop, Layer Layer)> m_Splats = [];
    private Action<Layer>? m_FollowDepth;

    /// <summary>Where the drops come from: the authored pool, or the first at or below the object.</summary>
    public RaindropPool? Pool => this.CachedInChildren(ref m_Pool, includeInactive: true);

    /// <summary>How many splats fly.</summary>
    public int SplatCount => m_Splats.Count;

    /// <summary>The splats in one burst.</summary>
    protected int Density => m_Density;

    /// <summary>The weight of a burst's own direction in the velocity of its splats.</summary>
    protected float Directionality => m_Directionality;

    /// <summary>Does one frame of all splats.</summary>
    public void UpdateSplats()
    {
        for (var i = m_Splats.Count - 1; i >= 0; i--) UpdateSplat(i);
    }

    /// <summary>The velocity of one splat of a burst whose steps share some degrees, counted from the right.</summary>
    protected Vector2 RandomVelocity(int step, float degrees)
    {
        var angle = (Stray(m_AngleDeviation) + step) * degrees / m_Density;
        return Vector2.UnitX.Rotated(angle) * m_Impact * (Stray(m_ImpactDeviation) + 1f);

        static float Stray(float most) => most * Dice.Value * MathUtil.RandomSign();
    }

    /// <summary>Sends off a splat and does its first frame; null if the pool has none, or if it is gone at once.</summary>
    protected Raindrop? Throw(Layer layer, Vector3 from, Vector2 velocity, Rgba color)
    {
        if (Pool?.Depool() is not { } drop) return null;
        drop.Transform.Position = from;
        drop.Moveable.Velocity = velocity;
        drop.Colorer?.Color = color;
        if (!HasSplats(layer)) layer.OnDepthDidChange += m_FollowDepth ??= FollowDepth;
        m_Splats.Add((drop, layer));
        return UpdateSplat(m_Splats.Count - 1) ? drop : null;
    }

    /// <summary>Leaves a splat to somebody else, who has to give it back.</summary>
    protected void HandOver(Raindrop drop)
    {
        for (var i = m_Splats.Count - 1; i >= 0; i--)
        {
            if (m_Splats[i].Drop == drop) Forget(i);
        }
    }

    private bool UpdateSplat(int index)
    {
        var drop = m_Splats[index].Drop;
        drop.UpdateRaindrop(new(0f, -m_Gravity));
        if (drop.FrameCount > m_Hold) drop.Scale *= 1f - m_Decay;
        if (drop.Scale >= Raindrop.SmallestScale) return true;
        Forget(index);
        drop.Repool();
        return false;
    }

    private void Forget(int index)
    {
        var layer = m_Splats[index].Layer;
        m_Splats.RemoveAt(index);
        if (!HasSplats(layer)) layer.OnDepthDidChange -= m_FollowDepth;
    }

    private bool HasSplats(Layer layer)
    {
        foreach (var splat in m_Splats)
        {
            if (splat.Layer == layer) return true;
        }

        return false;
    }

    private void FollowDepth(Layer layer)
    {
        foreach (var (drop, owner) in m_Splats)
        {
            if (owner == layer) drop.Transform.Position = drop.Transform.Position.WithZ(layer.Transform.Position.Z);
        }
    }
}
