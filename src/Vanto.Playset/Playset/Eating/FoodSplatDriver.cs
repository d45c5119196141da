using VantoCore.Depth;
using VantoPlayset.Effects.Rain;

namespace VantoPlayset.Eating;

/// <summary>Throws rings of crumbs, and flies them by itself, also while the playset's loop stands still.</summary>
public sealed class FoodSplatDriver : SplatSource
{
    /// <summary>What a crumb gains in velocity each frame.</summary>
    public Vector2 Gravity => new(0f, -m_Gravity);

    /// <summary>Whether a crumb has shrunk away.</summary>
    public static bool DetectDecay(Raindrop drop) => drop.Scale < Raindrop.SmallestScale;

    /// <summary>A burst at a mouth, away from the food and in its colours.</summary>
    public void CreateBurst(IEater? eater, IEdible? edible)
    {
        if (eater?.SplatLayer is not { } layer || edible is null) return;
        var direction = eater.Position - edible.Moveable?.Position ?? default;
        var colors = edible.EdibleColors is [_, ..] own ? own : [Rgba.White];
        for (var i = 0; i < Density; i++) CreateSplat(layer, i, eater.Position, direction, colors[i % colors.Length]);
    }

    /// <summary>A burst anywhere, in one colour.</summary>
    public void CreateBurst(Layer? layer, Vector2 center, Vector2 direction, Rgba color)
    {
        if (!layer.IsAlive()) return;
        for (var i = 0; i < Density; i++) CreateSplat(layer, i, center, direction, color);
    }

    protected override void OnFrame() => UpdateSplats();

    private void CreateSplat(Layer layer, int index, Vector2 center, Vector2 direction, Rgba color) =>
        Throw(layer, center.WithZ(layer.Transform.Position.Z), RandomVelocity(index, 360f) + direction * Directionality, color);
}
