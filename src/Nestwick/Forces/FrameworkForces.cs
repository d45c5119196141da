namespace Nestwick.Force;

/// <inheritdoc/>
public abstract class ForceUtil : VantoPlayset.Effects.Force.ForceUtil;

/// <inheritdoc/>
public sealed class ForceOnAttach : VantoPlayset.Effects.Force.ForceOnAttach;

/// <inheritdoc/>
public sealed class ForceOnTouch : VantoPlayset.Effects.Force.ForceOnTouch;

/// <inheritdoc/>
public sealed class InputTimeGateOnForce : VantoPlayset.Effects.Force.ForceInputTimeGate;

/// <inheritdoc/>
public sealed class ParticlesOnForce : VantoPlayset.Effects.Particles.ParticlesOnForce;
