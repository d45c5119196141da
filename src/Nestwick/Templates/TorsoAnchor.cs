using VantoPlayset.Core;

namespace Nestwick;

/// <summary>The point by which a piece is held at its torso.</summary>
public sealed class TorsoAnchor : AlignableAnchor;
