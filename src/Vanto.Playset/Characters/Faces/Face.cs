using VantoAudio;

namespace VantoPlayset.Rigs;

/// <summary>Shows an expression by swapping the meshes of the parts below it, which it gathers once.</summary>
public sealed class Face : Component
{
    [Authored] internal FaceExpression? m_Transition;
    [Authored] internal float m_TransitionDuration;

    private Eye[]? m_Eyes;
    private FacePart[]? m_Parts;

    /// <summary>The expression that is shown; null before the first.</summary>
    public FaceExpression? Expression { get; private set; }

    /// <summary>The frame time at which the last expression other than the transition came.</summary>
    public float ExpressionTimestamp { get; private set; }

    /// <summary>The seconds since then.</summary>
    public float TimeSinceExpressionChange => FrameClock.Time - ExpressionTimestamp;

    /// <summary>The expression that is shown between two others.</summary>
    public FaceExpression? Transition => m_Transition.OrNull();

    /// <summary>The seconds that a change takes, in whose second half the transition shows.</summary>
    public float TransitionDuration => m_TransitionDuration;

    /// <summary>The eyes.</summary>
    public IReadOnlyList<Eye> Eyes => m_Eyes ??= [.. Object.GetAllInChildren<Eye>()];

    /// <summary>The position in the scene.</summary>
    public Vector2 Position => Transform.XY;

    /// <summary>Shows an expression unless it is shown already, with one of its voice clips unless that is skipped.</summary>
    public void ApplyExpression(FaceExpression? expression, bool skipAudio = false)
    {
        if (expression == Expression) return;
        if (expression is null)
        {
            Log.Warning($"Attempt to apply a null FaceExpression was made on Face {this}", this);
            return;
        }

        if (!skipAudio && expression.GetRandomVoiceover() is { AudioClip: { } clip } voice)
            AudioManager.Instance?.Play(clip)?.Volume = voice.Volume;
        foreach (var part in m_Parts ??= [.. Object.GetAllInChildren<FacePart>()]) part.Mesh = expression.GetMesh(part.Key);
        if (expression != m_Transition) ExpressionTimestamp = FrameClock.Time;
        Expression = expression;
    }

    internal void ApplyLookVector(Vector2 lookVector)
    {
        for (var i = 0; i < Eyes.Count; i++) Eyes[i].ApplyLookVector(lookVector);
    }

    protected override void OnAuthored() => m_TransitionDuration = 0.3f;
}
