namespace VantoEngine;

public sealed partial class MeshAnimator
{
    private float m_AccumulatedTime;

    /// <summary>Whether the last play used up its passes.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>Whether the animator plays.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Shows a frame, and tells nobody; a negative one counts as the first.</summary>
    public void Jump(int frame)
    {
        if (Animation is not null) (m_AccumulatedTime, CurrentFrame) = (0f, ClampFrame(frame));
        MeshFilter?.Mesh = SharedMesh;
    }

    /// <summary>Plays on from the present frame, or from the beginning if it stands at the end.</summary>
    public void Play()
    {
        if (!GameLoop.IsPlaying || IsPlaying) return;
        (m_AccumulatedTime, IsComplete, IsPlaying) = (0f, false, true);
        Jump(CurrentFrame == LastFrame ? 0 : CurrentFrame);
        Delegate?.OnMeshAnimatorPlay(this);
        Delegate?.OnMeshAnimatorFrame(this);
    }

    /// <summary>Jumps to a frame and plays.</summary>
    public void Play(int frame)
    {
        Jump(frame);
        Play();
    }

    /// <summary>Stays on the present frame.</summary>
    public void Stop()
    {
        if (!GameLoop.IsPlaying || !IsPlaying) return;
        (m_AccumulatedTime, IsPlaying) = (0f, false);
        Delegate?.OnMeshAnimatorStop(this);
    }

    /// <summary>Stops and jumps to a frame.</summary>
    public void Stop(int frame)
    {
        Stop();
        Jump(frame);
    }

    private int ClampFrame(int frame) => !IsLoaded || frame < 0 ? 0 : _loop >= 0 ? Math.Min(frame, LastFrame) : frame % MeshCount;

    private void Step(float time)
    {
        if (!IsPlaying || MeshCount < 2 || MeshRenderer is not { Enabled: true })
        {
            m_AccumulatedTime = 0f;
            return;
        }

        m_AccumulatedTime += time;
        if (Animation is not { Interval: > 0f and var interval }) return;

        var due = (int)MathF.Floor(m_AccumulatedTime / interval);
        for (var i = 0; i < due && IsPlaying; i++)
        {
            if (_loop >= 0 && CurrentFrame == LastFrame)
            {
                IsComplete = true;
                Stop();
                return;
            }

            CurrentFrame = ClampFrame(CurrentFrame + 1);
            MeshFilter?.Mesh = SharedMesh;
            Delegate?.OnMeshAnimatorFrame(this);
        }

        // A delegate that jumped or stopped has already emptied the account.
        m_AccumulatedTime = MathF.Max(m_AccumulatedTime - interval * due, 0f);
    }
}
