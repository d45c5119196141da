namespace Engine;

/// <summary>Moves objects along curves in game time, one named state at a time; when that ends, they stay as it left them.</summary>
public sealed class StateAnimator : Component
{
    /// <summary>What can be played.</summary>
    [Authored] public AnimatorState[] States = [];

    private float m_Elapsed;

    /// <summary>The state that is playing, if one is.</summary>
    public AnimatorState? Current { get; private set; }

    /// <summary>Plays a state from its start, whose pose is taken inside the call. An unknown name only warns.</summary>
    public void Play(string? stateName)
    {
        foreach (var state in States)
        {
            if (state.Name != stateName) continue;
            (Current, m_Elapsed) = (state, 0f);
            state.Pose(0f);
            return;
        }

        Log.Warning($"{this} has no state \"{stateName}\".", this);
    }

    protected override void OnFrame()
    {
        if (Current is not { } state) return;
        var duration = state.Duration;
        m_Elapsed += FrameClock.Delta;
        if (state.Loops && duration > 0f) m_Elapsed %= duration;
        else if (m_Elapsed >= duration) Current = null;
        state.Pose(m_Elapsed);
    }
}
