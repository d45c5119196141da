using VantoPlayset.Core;

namespace VantoPlayset.Effects.Fire;

/// <summary>Lets a flame flicker about its length, by the sum of the curves on its object.</summary>
public sealed class FireFlameStretch : Component
{
    [Authored] internal bool m_StartEnabled = true;

    private Stretchable? m_Stretchable;
    private List<FireSineCurve>? m_SineCurves;
    private float m_BaseStretchScale;
    private bool m_IsStretchEnabled;

    /// <summary>Its place among drivers, should one run it as such.</summary>
    public int DriverPriority => 0;

    /// <summary>What is stretched: the nearest at or above the object.</summary>
    public Stretchable? Stretchable => this.CachedInParents(ref m_Stretchable);

    /// <summary>What <see cref="EnableStretch"/> was told last.</summary>
    public bool FlipDirection { get; private set; }

    /// <summary>Does one frame of the flicker, while that is on.</summary>
    public void UpdateStretch()
    {
        if (!m_IsStretchEnabled) return;
        var scale = m_BaseStretchScale;
        foreach (var curve in m_SineCurves ??= Object.GetAll<FireSineCurve>())
        {
            scale += curve.Evaluate();
            curve.Advance();
        }

        Stretchable?.StretchScale = scale;
    }

    /// <summary>Starts to flicker about the present length.</summary>
    public void EnableStretch(bool flipDirection)
    {
        m_BaseStretchScale = Stretchable?.StretchScale ?? 1f;
        (m_IsStretchEnabled, FlipDirection) = (true, flipDirection);
    }

    /// <summary>Stops the flicker where it is.</summary>
    public void DisableStretch() => m_IsStretchEnabled = false;

    /// <summary>Goes back to the length that it flickers about.</summary>
    public void Reset() => Stretchable?.StretchScale = m_BaseStretchScale;

    protected override void OnEnabled()
    {
        m_BaseStretchScale = Stretchable?.StretchScale ?? 1f;
        if (m_StartEnabled) EnableStretch(flipDirection: false);
    }
}
