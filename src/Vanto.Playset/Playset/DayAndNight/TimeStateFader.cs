namespace VantoPlayset.Time;

/// <summary>Fades a material in at one time and out at the other, and with it everything that shares it.</summary>
public sealed class TimeStateFader : FadingTimeStateListener
{
    /// <summary>When the material is opaque.</summary>
    [Authored] public TimeState OpaqueTime;

    /// <summary>Whose shared material is faded.</summary>
    [Authored] public MeshRenderer? Renderer;

    /// <summary>The share of the gap that pulls each frame.</summary>
    [Authored] public float Response;

    /// <summary>The share of the velocity that is kept each frame.</summary>
    [Authored] public float Damping;

    /// <summary>The time that it last took over.</summary>
    public TimeState TimeState { get; set; }

    public override void TimeStateChanged(TimeState timeState)
    {
        if (timeState == TimeState) return;
        TimeState = timeState;
        NotifyTimeChanged();
    }

    /// <summary>Starts the fade, unless it is under way.</summary>
    public void Fade() => StartFade();

    /// <summary>The routine of the fade.</summary>
    public IEnumerator FadeAsync() => Renderer.OrNull()?.SharedMaterial is { } material
        ? TimeFades.Spring(material.Color.A, Goal, Response, Damping, a => material.Color = material.Color with { A = a })
        : Array.Empty<object>().GetEnumerator();

    private protected override IEnumerator Steps() => FadeAsync();

    private float Goal() => TimeState == OpaqueTime ? 1f : 0f;
}
