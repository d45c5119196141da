namespace Engine;

/// <summary>What particles move along with once they are born.</summary>
public enum ParticleSpace
{
    /// <summary>Their emitter.</summary>
    Local,

    /// <summary>Nothing.</summary>
    Scene,

    /// <summary>The emitter's <see cref="ParticleEmitter.CustomFrame"/>, or the emitter while it has none.</summary>
    Custom,
}
