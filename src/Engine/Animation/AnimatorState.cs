namespace Engine;

/// <summary>One thing that a <see cref="StateAnimator"/> can play.</summary>
public sealed class AnimatorState
{
    /// <summary>What it is played by.</summary>
    [Authored] public string? Name;

    /// <summary>Whether it starts again at its end.</summary>
    [Authored] public bool Loops;

    /// <summary>What it moves.</summary>
    [Authored] public PoseTrack[] Tracks = [];

    /// <summary>The seconds up to the last key of any track.</summary>
    public float Duration
    {
        get
        {
            var longest = 0f;
            foreach (var track in Tracks) longest = MathF.Max(longest, track.End);
            return longest;
        }
    }

    internal void Pose(float seconds)
    {
        foreach (var track in Tracks) track.Pose(seconds);
    }
}
