namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Plays a voice clip of the expression that a face behaviour has picked, which has to come earlier in the state.</summary>
public sealed class FaceAudioBehaviour : PositionalSoundBehaviour
{
    [Authored] internal FaceBehaviour? m_FaceBehaviour;

    /// <summary>Whose expression gives the voice.</summary>
    public FaceBehaviour? FaceBehaviour { get => m_FaceBehaviour.OrNull(); set => m_FaceBehaviour = value; }

    protected override void OnAuthored()
    {
        base.OnAuthored();
        m_FaceBehaviour = this.Get<FaceBehaviour>();
    }

    private protected override void StartSound()
    {
        if (FaceBehaviour?.Expression is { } expression) Play(expression.GetRandomVoiceover().AudioClip, expression.IsLoop);
    }
}
