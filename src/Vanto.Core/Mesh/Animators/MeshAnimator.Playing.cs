using VantoUI;

namespace VantoMesh;

public partial class MeshAnimator
{
    // An observer may switch the animator off and on during a step: the old routine then ends after its successor has begun.
    private int m_LatestRun;

    /// <summary>Whether the last play ran off its end.</summary>
    public bool IsComplete { get; protected set; }

    /// <summary>Whether the animator plays, or will go on playing once it is enabled.</summary>
    public bool IsPlaying { get; protected set; }

    /// <summary>Whether the routine that counts time is running.</summary>
    public bool IsStepping { get; protected set; }

    /// <summary>The seconds that the present frame has shown.</summary>
    protected float ElapsedTime { get; set; }

    private float FrameTime => m_Framerate != MeshAnimatorFramerate.Fixed ? FrameClock.Delta : FrameClock.TargetFrameRate switch
    {
        > 0 and var rate => 1f / rate,
        < 0 => FrameClock.StandardDelta,
        0 => 0f,
    };

    /// <summary>Plays on from the present frame, or from the beginning if it stands at the end.</summary>
    public void Play()
    {
        if (!IsPlaying)
        {
            if (m_Direction == MeshAnimatorDirection.Forward && m_CurrentIndex == LastIndex) Jump(0);
            if (m_Direction == MeshAnimatorDirection.Reverse && m_CurrentIndex == 0) Jump(LastIndex);
            (IsComplete, IsPlaying) = (false, true);
            OnPlay();
        }

        StartStepping();
    }

    /// <summary>Jumps to a frame and plays.</summary>
    public void Play(int index)
    {
        Jump(index);
        Play();
    }

    /// <summary>Stays on the present frame.</summary>
    public void Stop()
    {
        if (!IsPlaying) return;
        IsPlaying = false;
        OnStop();
    }

    /// <summary>Stops and jumps to a frame.</summary>
    public void Stop(int frameIndex)
    {
        Stop();
        Jump(frameIndex);
    }

    /// <summary>Steps towards the last frame from now on.</summary>
    public void Forward() => Direction = MeshAnimatorDirection.Forward;

    /// <summary>Steps towards the first frame from now on.</summary>
    public void Reverse() => Direction = MeshAnimatorDirection.Reverse;

    /// <summary>Starts the routine that counts time, unless it runs or cannot.</summary>
    protected void StartStepping()
    {
        if (!IsStepping && Object.ActiveInHierarchy) StartRoutine(Step());
    }

    /// <summary>Turns time into whole frames for as long as the animator plays, beginning with the next frame.</summary>
    protected IEnumerator Step()
    {
        var run = ++m_LatestRun;
        (ElapsedTime, IsStepping) = (0f, true);
        try
        {
            while (true)
            {
                if (Animation is null) Stop();
                if (!IsPlaying) break;
                yield return null;
                if (IsPlaying) Advance(FrameTime);
            }
        }
        finally
        {
            if (run == m_LatestRun) IsStepping = false;
        }
    }

    /// <summary>Goes some frames on, one at a time; a step beyond the last frame completes the play unless it loops.</summary>
    protected void StepForward(int count) => StepBy(1, count);

    /// <summary>Goes some frames back, likewise.</summary>
    protected void StepReverse(int count) => StepBy(-1, count);

    /// <summary>Tells the observers that another frame shows.</summary>
    protected void OnJump() => Tell(static (observer, animator) => observer.OnMeshAnimatorJump(animator));

    /// <summary>Tells the observers that playing began.</summary>
    protected void OnPlay() => Tell(static (observer, animator) => observer.OnMeshAnimatorPlay(animator));

    /// <summary>Tells the observers that playing ended.</summary>
    protected void OnStop() => Tell(static (observer, animator) => observer.OnMeshAnimatorStop(animator));

    protected override void OnEnabled()
    {
        if (IsPlaying) StartStepping();
    }

    protected override void OnDisabled()
    {
        StopAllRoutines();
        IsStepping = false;
    }

    private void Advance(float seconds)
    {
        ElapsedTime += seconds;
        if (Animation is not { FramesPerSecond: > 0 and var rate }) return;

        var frames = MathF.Floor(ElapsedTime * rate);
        ElapsedTime -= frames / rate;
        if (m_Direction == MeshAnimatorDirection.Reverse) StepReverse((int)frames);
        else StepForward((int)frames);
    }

    private void StepBy(int step, int count)
    {
        // An observer that stops the animator on a frame means it to stay there, however many steps were still due.
        var wasPlaying = IsPlaying;
        for (var i = 0; i < count && (IsPlaying || !wasPlaying); i++)
        {
            if (!m_IsLoop && m_CurrentIndex == (step > 0 ? LastIndex : 0))
            {
                IsComplete = true;
                Stop();
                return;
            }

            Jump(m_CurrentIndex + step);
        }
    }

    private void Tell(Action<IMeshAnimatorObserver, MeshAnimator> notice)
    {
        if (!GameLoop.IsPlaying) return;

        // A list for each notice, because observers call back into the animator.
        var observers = Object.GetAll(ListPool<IMeshAnimatorObserver>.Get());
        foreach (var observer in observers)
        {
            if (observer.IsAlive()) notice(observer, this);
        }

        ListPool<IMeshAnimatorObserver>.Put(observers);
    }
}
