using VantoPlayset.Panning;
using VantoPlayset.Parallax;
using VantoTouch;

namespace VantoPlayset.Stagings;

/// <summary>Opens the scene: it sets up the pieces of all stagings below it, then lets the view glide to one of them.</summary>
public sealed class StagingController : Component
{
    /// <summary>The seconds until a child who is still tapping at the last scene has seen that this one has come.</summary>
    private const float FirstMoment = 0.8f;

    [Authored] internal PanController? m_PanController;
    [Authored] internal float m_PanDistance;
    [Authored] internal float m_PanForce;

    private Routine? m_PanTask;

    /// <summary>Where the view was sent, until a finger decides otherwise.</summary>
    private Vector2? m_Destination;
    private float m_TimePresented;

    /// <summary>Raised when the view has set out for a staging.</summary>
    public event Action<Staging>? DidPresentStaging;

    /// <summary>Raised when all pieces are set up; a listener may still narrow <see cref="Stagings"/> before one is chosen.</summary>
    public event Action<StagingController>? DidAttachStagedPieces;

    /// <summary>The stagings; unless set, those that were active below the controller when first asked for.</summary>
    public Staging[] Stagings { get => field ??= [.. Object.GetAllInChildren<Staging>()]; set; }

    /// <summary>One of the stagings by chance, if there is any.</summary>
    public Staging? RandomStaging => Stagings.Length == 0 ? null : Stagings[Dice.Range(0, Stagings.Length)];

    /// <summary>Whether the pieces were set up, or are not to be.</summary>
    public bool DidAttachPieces { get; private set; }

    /// <summary>Whether a staging was presented, or none is to be.</summary>
    public bool DidStartPan { get; private set; }

    /// <summary>The pan rig.</summary>
    public PanController? PanController => m_PanController.OrNull();

    /// <summary>What each frame adds to the content's velocity while the glide gathers speed.</summary>
    public Vector2 PanForce => new(-m_PanForce, 0f);

    /// <summary>Where the view is.</summary>
    public ParallaxProjector? ParallaxProjector => PanController?.ParallaxTransform?.Projector;

    /// <summary>Sets up the pieces of every staging, the first time that it is called.</summary>
    public void AttachStagedPieces()
    {
        if (DidAttachPieces) return;

        // Set first: after a failure half way, each further frame would set up the same pieces again.
        DidAttachPieces = true;
        foreach (var staging in Stagings) staging.AttachPieces();
        DidAttachStagedPieces?.Invoke(this);
    }

    /// <summary>Presents a staging chosen by chance, the first time that it is called.</summary>
    public void StartPan()
    {
        if (DidStartPan) return;
        DidStartPan = true;
        PresentStaging(RandomStaging);
    }

    /// <summary>Leaves the pieces to a host that restores them.</summary>
    public void DisablePieceAttaching() => DidAttachPieces = true;

    /// <summary>Leaves the view to a host that restores it.</summary>
    public void DisablePanning() => DidStartPan = true;

    /// <summary>Puts the view to the left of a staging, sends it gliding there, and cues the staging's characters.</summary>
    public void PresentStaging(Staging? staging)
    {
        if (!staging.IsAlive()) return;
        ParallaxProjector?.ParallaxPosition = staging.ProjectorPosition - new Vector2(m_PanDistance, 0f);
        m_Destination = staging.ProjectorPosition;
        m_TimePresented = FrameClock.Time;
        SetOut(staging.ProjectorPosition);
        staging.StartReactors();
        DidPresentStaging?.Invoke(staging);
    }

    /// <summary>Stops the glide dead, if one was started.</summary>
    [SceneCallable]
    public void CancelPan()
    {
        m_Destination = null;
        Halt();
    }

    /// <summary>The velocity with which the content would coast until the view rests on a target.</summary>
    public Vector2 CalculatePanVelocity(Vector2 target) => Glide.RunOutVelocity(PanController, target) with { Y = 0f };

    /// <summary>A routine that pushes the content until it is fast enough to coast to a target, or a finger takes over.</summary>
    public IEnumerator PanAsync(Vector2 target)
    {
        while (Glide.Push(PanController, target, Vector2.UnitX, PanForce)) yield return null;
        PanController?.Moveable?.Velocity = CalculatePanVelocity(target);
    }

    protected override void OnFrame()
    {
        if (m_Destination is not { } destination || TouchDispatcher.Existing is not { } dispatcher) return;
        foreach (var touch in dispatcher.Touches)
        {
            // What a finger has taken or opened must not slide away. A mere tap on nothing halts the room only for as long as it lasts,
            // and so does one that was meant for the last scene, be it a slow one, whatever it has hit here.
            var isAnswered = touch.HasEverBeenBound || touch.WasNoticed;
            var isLate = touch is { IsStill: true, Duration: < FirstMoment } && touch.Timestamp - m_TimePresented < FirstMoment;
            if (!isLate && (isAnswered || touch is { IsCancelledOrEnded: true, IsTap: false }))
            {
                CancelPan();
                return;
            }

            if (touch.IsCancelledOrEnded) SetOut(destination);
            else if (isAnswered) Halt();
        }
    }

    private void Halt()
    {
        if (m_PanTask is null) return;
        StopRoutine(m_PanTask);
        PanController?.Moveable?.Velocity = default;
    }

    private void SetOut(Vector2 destination)
    {
        StopRoutine(m_PanTask);
        m_PanTask = StartRoutine(PanAsync(destination));
    }
}
