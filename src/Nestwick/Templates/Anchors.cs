using VantoPlayset.Core;

namespace Nestwick;

/// <summary>The point by which a piece hangs on a hook.</summary>
public sealed class HookAnchor : AlignableAnchor;

/// <summary>The point at which a hand holds a piece.</summary>
public sealed class GripAnchor : AlignableAnchor;

/// <summary>The point by which a piece is held at its torso.</summary>
public sealed class TorsoAnchor : AlignableAnchor;
