using VantoPlayset.Panning;
using VantoPlayset.Parallax;

namespace VantoPlayset.Stagings;

/// <summary>Adds a vertical glide when the staging controller above it presents a staging that has a height.</summary>
public sealed class TiltStagingController : Component
{
    [Authored] internal PanController? m_PanController;
    [Authored] internal float m_TiltDistance;
    [Authored] internal float m_TiltForce;
    [Authored] internal int m_TiltDirection;

    private StagingController? m_StagingController;
    private Routine? m_TiltTask;

    /// <summary>What each frame adds to the content's velocity while the glide gathers speed.</summary>
    public Vector2 TiltForce => -m_TiltForce * TiltDirection;

    /// <summary>The way that the view goes.</summary>
    public Vector2 TiltDirection => new(0f, m_TiltDirection);

    /// <summary>Where the view is.</summary>
    public ParallaxProjector? ParallaxProjector => PanController?.ParallaxTransform?.Projector;

    private PanController? PanController => m_PanController.OrNull();

    /// <summary>Presents the height of a staging, if it has one.</summary>
    public void OnDidPresentStaging(Staging? staging)
    {
        if (staging.OrNull()?.GetInChildren<TiltStaging>() is { } tilt) PresentTiltStaging(tilt);
    }

    /// <summary>Puts the view short of a height and sends it gliding there.</summary>
    public void PresentTiltStaging(TiltStaging tilt)
    {
        if (ParallaxProjector is not { } view) return;
        var target = view.ParallaxPosition + tilt.ProjectorPosition;
        view.ParallaxPosition = target - m_TiltDistance * TiltDirection;
        StopRoutine(m_TiltTask);
        m_TiltTask = StartRoutine(TiltAsync(target));
    }

    /// <summary>The velocity with which the content would coast until the view rests at a target's height.</summary>
    public Vector2 CalculateTiltVelocity(Vector2 target) => Glide.RunOutVelocity(PanController, target) with { X = 0f };

    /// <summary>A routine that pushes the content until it is fast enough to coast to that height, or a finger takes over.</summary>
    public IEnumerator TiltAsync(Vector2 target)
    {
        while (Glide.Push(PanController, target, Vector2.UnitY, TiltForce)) yield return null;
        if (PanController?.Moveable is { } content) content.Velocity = content.Velocity with { Y = CalculateTiltVelocity(target).Y };
    }

    protected override void OnAuthored()
    {
        m_TiltDistance = 2f;
        m_TiltForce = 0.005f;
        m_TiltDirection = 1;
    }

    protected override void OnEnabled() => this.CachedInParents(ref m_StagingController)?.DidPresentStaging += OnDidPresentStaging;

    protected override void OnDisabled() => m_StagingController?.DidPresentStaging -= OnDidPresentStaging;
}
