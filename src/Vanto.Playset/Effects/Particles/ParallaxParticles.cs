using VantoCore.Depth;
using VantoPlayset.Parallax;
using VantoPlayset.Sockets;

namespace VantoPlayset.Effects;

/// <summary>
/// Plays an effect as a fresh copy of a template, at its own object's depth and panning with its parallax node.
/// On a piece, a running effect follows from socket to socket and leaves its particles behind.
/// </summary>
public sealed class ParallaxParticles : Component
{
    /// <summary>The frame that particles fly in while there is no parallax node above.</summary>
    [Authored] public ParallaxTransform? DefaultParallaxSpace;

    [Authored] internal ParticleEmitter? m_ParticleSystem;
    [Authored] internal Socketable? m_Socketable;
    [Authored] internal bool m_FixSubEmitterParallax;

    private List<ParticleEmitter>? m_SubEmitters;
    private ParallaxTransform? m_FollowedNode;
    private Vector2 m_PreviousParallaxPosition;

    /// <summary>The template, whose object needs a depth layer.</summary>
    public ParticleEmitter? ParticleSystem { get => m_ParticleSystem.OrNull(); set => m_ParticleSystem = value; }

    /// <summary>The copy that the last play made, for as long as it lives.</summary>
    public ParticleEmitter? CurrentSystem { get => field.OrNull(); set; }

    /// <summary>The emitters below those of the copies, which fly in the scene and are panned by hand.</summary>
    public List<ParticleEmitter> SubEmitters => m_SubEmitters ??= [];

    /// <summary>The live particles of the current copy.</summary>
    public int ParticleCount => CurrentSystem?.Count ?? 0;

    /// <summary>Puts all live particles at an object's depth.</summary>
    public static void SetDepth(ParticleEmitter? system, Transform? transform)
    {
        if (!system.IsAlive() || !transform.IsAlive()) return;
        var depth = transform.Position.Z - (system.CustomFrame?.Position.Z ?? 0f);
        foreach (ref var particle in system.Particles) particle.Position.Z = depth;
    }

    /// <summary>Lets an emitter fly in a node's frame or, without a node, in another.</summary>
    public static void SetParticleSystemProperties(ParticleEmitter system, ParallaxTransform? node, Transform frame)
    {
        system.ReportsStop = false;
        system.Space = ParticleSpace.Custom;
        system.CustomFrame = node?.Transform ?? frame;
    }

    /// <summary>Stops the current copy, whose particles live out their time, and starts a new one.</summary>
    [SceneCallable]
    public void Play()
    {
        Stop();
        CurrentSystem = NewParticles();
        CurrentSystem?.Play();
    }

    /// <summary>Ends the births of the current copy.</summary>
    public void Stop() => CurrentSystem?.Stop();

    /// <summary>Freezes the current copy.</summary>
    public void Pause() => CurrentSystem?.Pause();

    /// <summary>Makes a copy that is ready to play and removes itself afterwards; null if there can be none.</summary>
    public ParticleEmitter? NewParticles()
    {
        if (!IsActiveAndEnabled) return null;
        if (ParticleSystem is not { } template) return Refuse($"Trying to instantiate a null Parallax Particle system on {Object}.");
        if (template.Get<Layer>() is null) return Refuse("Particle object must have a layer!");
        if (this.Get<Layer>() is not { } ownLayer) return Refuse("Particles' parent must have a layer!");

        var copy = template.Object.Clone(Transform);
        copy.Name = $"Particle : {Object.Name}";
        copy.Transform.LocalXY = Vector2.Zero;
        var main = copy.Get<ParticleEmitter>()!;
        var systems = SystemsOf(main);
        var node = this.GetInParents<ParallaxTransform>();
        foreach (var system in systems) SetParticleSystemProperties(system, node, DefaultParallaxSpace.OrNull()?.Transform ?? Transform);
        if (m_FixSubEmitterParallax && node is not null) PanByHand(systems.Skip(1), node);

        copy.Add<WaitAndDestroyParticleSystem>();
        main.ReportsStop = true;
        var layer = copy.Get<Layer>()!;
        layer.OnDepthDidChange += changed => SetDepth(main, changed.Transform);
        ownLayer.Add(layer);
        copy.SetActive(true);
        return main;
    }

    /// <summary>Moves all live particles sideways by as much as a node has moved since the last fix.</summary>
    public void FixParticlesParallax(ParticleEmitter? system, ParallaxTransform? node)
    {
        if (!system.IsAlive() || !node.IsAlive()) return;
        var shift = node.Position.X - m_PreviousParallaxPosition.X;
        foreach (ref var particle in system.Particles) particle.Position.X += shift;
    }

    protected override void OnEnabled()
    {
        m_Socketable?.OnDidDetach += OnUnsocketed;
        m_Socketable?.OnDidAttach += OnSocketed;
    }

    protected override void OnDisabled()
    {
        m_Socketable?.OnDidDetach -= OnUnsocketed;
        m_Socketable?.OnDidAttach -= OnSocketed;
        m_FollowedNode?.OnDidParallax -= OnDidParallax;
    }

    private static List<ParticleEmitter> SystemsOf(ParticleEmitter main) =>
        main.Object.GetAllInChildren<ParticleEmitter>(includeInactive: true);

    private static float TimeLeft(ParticleEmitter system) => MathF.Max(0f, system.Duration - system.Elapsed);

    private ParticleEmitter? Refuse(string warning)
    {
        Log.Warning(warning, Object);
        return null;
    }

    private void PanByHand(IEnumerable<ParticleEmitter> systems, ParallaxTransform node)
    {
        m_FollowedNode?.OnDidParallax -= OnDidParallax;
        m_FollowedNode = node;
        node.OnDidParallax += OnDidParallax;
        m_PreviousParallaxPosition = node.Position;
        SubEmitters.RemoveAll(static system => !system.IsAlive());
        foreach (var system in systems)
        {
            system.Space = ParticleSpace.Scene;
            SubEmitters.Add(system);
        }
    }

    private void OnDidParallax(ParallaxTransform node)
    {
        foreach (var system in SubEmitters) FixParticlesParallax(system, node);
        m_PreviousParallaxPosition = node.Position;
    }

    private void OnUnsocketed(Socket socket, Socketable socketable)
    {
        if (CurrentSystem?.Get<Layer>() is { } layer) socket.Layer.Add(layer);
    }

    private void OnSocketed(Socket socket, Socketable socketable)
    {
        if (CurrentSystem is not { IsEmitting: true } old || TimeLeft(old) <= 0f) return;
        CurrentSystem = NewParticles();
        if (CurrentSystem is not { } fresh) return;

        foreach (var (before, after) in SystemsOf(old).Zip(SystemsOf(fresh))) after.Duration = TimeLeft(before);
        fresh.Play();
        old.Stop();
    }
}
