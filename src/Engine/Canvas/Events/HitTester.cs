namespace Engine;

/// <summary>Tells <see cref="CanvasEvents"/> what lies under a pointer.</summary>
public abstract class HitTester : Component
{
    private static readonly PerRun<List<HitTester>> s_Enabled = new(() => []);

    /// <summary>The hit of the highest priority wins. Canvases have 0, and among them what is drawn last wins.</summary>
    public virtual int Priority => 0;

    /// <summary>Settles equal priorities: the greater one lies in front.</summary>
    private protected virtual (float Camera, int Order, long Serial) DrawingRank => default;

    /// <summary>The object that a pointer hits, of all that the enabled hit-testers know.</summary>
    public static SceneObject? TopHit(Pointer pointer)
    {
        (SceneObject? Hit, (int, (float, int, long)) Rank) top = default;
        var testers = s_Enabled.Value;
        for (var i = 0; i < testers.Count; i++)
        {
            var rank = (testers[i].Priority, testers[i].DrawingRank);
            if ((top.Hit is null || rank.CompareTo(top.Rank) > 0) && testers[i].HitAt(pointer) is { } hit) top = (hit, rank);
        }

        return top.Hit;
    }

    /// <summary>The frontmost of this tester's objects under a pointer, if any.</summary>
    public abstract SceneObject? HitAt(Pointer pointer);

    protected override void OnEnabled() => s_Enabled.Value.Add(this);

    protected override void OnDisabled() => s_Enabled.Value.Remove(this);
}
