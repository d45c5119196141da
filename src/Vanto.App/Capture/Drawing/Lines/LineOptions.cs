namespace VantoDrawing;

/// <summary>How strokes look, in units of the drawing plane. Curves are smooth on a plane about 100 units high.</summary>
public struct LineOptions()
{
    /// <summary>The width of the fringe that fades out around the core.</summary>
    [Authored] public float Overdraw = 0.01f;

    /// <summary>The speed from which on a stroke is widest.</summary>
    [Authored] public float VelocityMax = 150f;

    /// <summary>The speed up to which it is thinnest.</summary>
    [Authored] public float VelocityMin = 10f;

    /// <summary>The share of the newest speed in the running average.</summary>
    [Authored] public float VelocitySmoothing = 0.2f;

    /// <summary>Half the width of the widest core.</summary>
    [Authored] public float WeightMax = 0.2f;

    /// <summary>Half the width of the thinnest.</summary>
    [Authored] public float WeightMin = 0.1f;
}
