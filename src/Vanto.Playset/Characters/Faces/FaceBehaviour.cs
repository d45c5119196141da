namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Gives a state its face: it picks an expression as the state begins, and brings it in through the transition.</summary>
public sealed class FaceBehaviour : RigBehaviour, ISerializeFace
{
    [Authored] internal Face? m_Face;
    [Authored] internal FaceExpressionMode m_ExpressionMode;
    [Authored] internal bool m_IgnoreAudio;
    [Authored] internal FaceExpression?[] m_Expressions = [];

    /// <summary>How the next expression is taken from the list.</summary>
    public enum FaceExpressionMode
    {
        /// <summary>One after the other.</summary>
        Cycle,

        /// <summary>By chance, but never the same twice running.</summary>
        Random,
    }

    /// <summary>The expression that is shown; one set before the state begins takes the place of the list's next.</summary>
    public FaceExpression? Expression { get; set; }

    /// <summary>The face that is driven.</summary>
    public Face? Face { get => m_Face.OrNull(); set => m_Face = value; }

    /// <summary>How the list is walked.</summary>
    public FaceExpressionMode ExpressionMode => m_ExpressionMode;

    /// <summary>Whether the face stays silent.</summary>
    public bool IgnoreAudio { get => m_IgnoreAudio; set => m_IgnoreAudio = value; }

    /// <summary>The list to choose from; null is ignored.</summary>
    [System.Diagnostics.CodeAnalysis.AllowNull]
    public FaceExpression?[] Expressions
    {
        get => m_Expressions;
        set
        {
            if (value is null) return;
            m_Expressions = value;
            ExpressionIndex = Math.Max(0, Math.Min(ExpressionIndex, value.Length - 1));
        }
    }

    /// <summary>The place in the list of the last expression taken from it.</summary>
    public int ExpressionIndex { get; set; } = -1;

    /// <summary>The fixed-step time at which the state began.</summary>
    public float TimeActivated { get; set; }

    /// <summary>The seconds since then.</summary>
    public float TimeSinceActivated => FrameClock.FixedTime - TimeActivated;

    public override void Activate()
    {
        if (Face is null) return;
        Expression ??= NextExpression();
        TimeActivated = FrameClock.FixedTime;
    }

    public override void Deactivate() => Expression = null;

    public override void UpdateBehaviour()
    {
        if (Expression is not { } expression || Face is not { } face) return;
        var progress = TimeSinceActivated / face.TransitionDuration;
        if (progress > 1f) face.ApplyExpression(expression, m_IgnoreAudio);
        else if (progress > 0.5f && face.Transition is { } transition) face.ApplyExpression(transition, m_IgnoreAudio);
    }

    private FaceExpression? NextExpression()
    {
        var count = m_Expressions.Length;
        if (count == 0) return null;
        ExpressionIndex = (ExpressionIndex + (m_ExpressionMode == FaceExpressionMode.Random ? Dice.Range(1, count) : 1)) % count;
        return m_Expressions[ExpressionIndex];
    }
}
