using VantoPlayset.Eating;
using VantoPlayset.Effects.Color;
using VantoPlayset.Effects.Rain;

namespace Nestwick.Studio;

/// <summary>Makes what throws crumbs and tears, and the pools of all that flies as drops.</summary>
internal static class Splats
{
    /// <summary>A driver with its pool. The drops are drawn at the depth of the layer that a burst names.</summary>
    public static Sketch Make(string name, int count, float speed, float size, out FoodSplatDriver driver) => Thing(name)
        .With(out driver, it =>
        {
            it.m_Density = count;
            (it.m_Impact, it.m_ImpactDeviation) = (speed, 0.4f);
            (it.m_Directionality, it.m_AngleDeviation) = (0.03f, 0.4f);
            it.m_Gravity = 0.005f;
            (it.m_Hold, it.m_Decay) = (16, 0.14f);
        })
        .Holding(Pool("Drop", size, 5 * count, out _));

    /// <summary>A pool of one of the effects' drawings. Drops come out beside it: keep it out of what turns or squashes.</summary>
    public static Sketch Pool(string drawing, float size, int most, out RaindropPool pool) =>
        Thing("Pool").Inactive().With(out pool, it => it.Maximum = most).Holding(
            Thing("Drop").With(out Raindrop drop, it => it.m_SizeDeviation = 0.4f).Holding(
                Thing("Size").Then(item => drop.m_ScaleTransform = item.Transform).Holding(
                    Thing("Picture").Scaled(size).Showing(DrawingDesk.Art.Get($"effects/{drawing}"))))
                .With<MaterialColorer>(colorer => colorer.m_Renderer = colorer.GetInChildren<MeshRenderer>()));
}
