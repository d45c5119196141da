using VantoPlayset.Effects.Rain;

namespace Nestwick.Spots;

/// <summary>Rain that splashes where each drop has got to, a little below the ground line, so that a bed of soil looks deep.</summary>
public sealed class GardenRainLayer : RainLayer
{
    protected override Vector2 GetImpactPoint(Raindrop drop) => drop.Moveable.LocalPosition;
}
