namespace Engine;

/// <summary>A value that walks to its target in a straight line, a step a block, because a jump would be heard as a click.</summary>
internal struct Ramp
{
    private float m_Target;
    private int m_StepsLeft;

    public float Value { get; private set; }

    public readonly bool RestsAtZero => Value == 0f && m_Target == 0f;

    /// <summary>Takes a value at once.</summary>
    public void Jump(float value)
    {
        Value = value;
        m_Target = value;
        m_StepsLeft = 0;
    }

    /// <summary>Sets out for a value. Taking one frame, it joins values that are written every frame into an unbroken line.</summary>
    public void Aim(float target, int steps = Mixer.BlocksPerFrame)
    {
        if (target != m_Target) (m_Target, m_StepsLeft) = (target, steps);
    }

    /// <summary>Moves on by one block, and gives the value at its end.</summary>
    public float Step() => Value = m_StepsLeft > 1 ? Value + (m_Target - Value) / m_StepsLeft-- : m_Target;
}
