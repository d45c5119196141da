namespace VantoKinlo.Creator.Views.Controls;

/// <summary>A shape that the bars jump to: one magnitude for each.</summary>
public struct AudioVisualizerWave
{
    [Authored] internal float[]? m_Values;

    /// <summary>The magnitude of a bar; 0 where the shape has ended.</summary>
    public readonly float GetValue(int index) => index < m_Values?.Length ? m_Values[index] : 0f;
}
