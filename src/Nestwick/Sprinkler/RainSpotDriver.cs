using VantoPlayset.Effects.Rain;
using VantoPlayset.Spots;

namespace Nestwick.Spots;

/// <summary>Steps the rain layers at and below its object.</summary>
public sealed class RainSpotDriver : SpotDriver
{
    private List<RainLayer>? m_RainLayers;

    public override void UpdateDriver()
    {
        foreach (var layer in m_RainLayers ??= Object.GetAllInChildren<RainLayer>())
        {
            layer.UpdateDrops();
            layer.UpdateSplashes();
        }
    }
}
