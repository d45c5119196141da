using VantoCore.Depth;
using VantoPlayset.Audio;
using VantoPlayset.Sockets;

namespace VantoKinlo.Playset;

/// <summary>Greets each presented character with a burst of particles in front of it, and a sound.</summary>
public sealed class ParticlesOnPresentKinloMember : Component
{
    [Authored] internal SceneObject? m_Audio;
    [Authored] internal ParticleEmitter? m_ParticleTemplate;
    [Authored] internal PlaysetKinloPresenter? m_Presenter;

    /// <summary>What stands for the sound.</summary>
    public SceneObject? Audio => m_Audio.OrNull();

    /// <summary>What each burst is a copy of; the copies go with the scene.</summary>
    public ParticleEmitter? ParticleTemplate => m_ParticleTemplate.OrNull();

    /// <summary>Who is listened to.</summary>
    public PlaysetKinloPresenter? Presenter => m_Presenter.OrNull();

    /// <summary>Greets a character.</summary>
    public void OnDidPresent(PlaysetKinloPresenter presenter, ISocketable member)
    {
        if (ParticleTemplate is { } template && member.Socketable?.Layer is { } layer)
        {
            var burst = template.Clone(Transform);
            burst.Transform.Position = layer.Transform.Position + layer.Thickness * Layer.Direction;
            burst.Play();
        }
        AudioUtil.PlayAudio(Audio);
    }

    protected override void OnEnabled() => m_Presenter?.DidPresent += OnDidPresent;

    protected override void OnDisabled() => m_Presenter?.DidPresent -= OnDidPresent;
}
