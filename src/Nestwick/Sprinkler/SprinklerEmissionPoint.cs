using VantoCore.Depth;
using VantoPlayset.Core;

namespace Nestwick.Sprinkler;

/// <summary>One nozzle of a sprinkler: where it is, who makes its drops, and at which depth.</summary>
public sealed class SprinklerEmissionPoint : Component
{
    [Authored] internal SprinklerSplash? m_SprinklerSplash;
    [Authored] internal Moveable? m_ParticleMoveable;
    [Authored] internal Layer? m_SplashLayer;
}
