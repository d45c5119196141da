using VantoPlayset.Core;

namespace VantoPlayset.Rigs.Bird;

/// <summary>Beats a wing, more or less hard. It overwrites the wing's angle, which is 0 when folded.</summary>
public sealed class BirdWingFlapper : Component
{
    /// <summary>Whether the wing rises clockwise.</summary>
    [Authored] public bool IsInverted;

    /// <summary>The share of the way to the target amount that is covered each frame.</summary>
    [Authored] public float AmountResponse;

    /// <summary>Half the full swing, in degrees.</summary>
    [Authored] public float Range;

    /// <summary>The frames that one beat takes.</summary>
    [Authored] public int Period;

    [Authored] internal Rotatable? m_Rotatable;
    [Authored] internal float m_Amount;
    [Authored] internal float m_TargetAmount;

    /// <summary>The wing; unless authored, the nearest rotatable at or above the object.</summary>
    public Rotatable? Rotatable => this.CachedInParents(ref m_Rotatable);

    /// <summary>How hard it beats, from 0 to 1.</summary>
    public float Amount { get => m_Amount; set => m_Amount = Maths.Clamp01(value); }

    /// <summary>How hard it should come to beat, from 0 to 1.</summary>
    public float TargetAmount { get => m_TargetAmount; set => m_TargetAmount = Maths.Clamp01(value); }

    /// <summary>The frame within the beat.</summary>
    public int FrameCount { get; set; }

    /// <summary>Does one frame.</summary>
    public void UpdateFlapper()
    {
        var gap = m_TargetAmount - m_Amount;
        Amount = MathF.Abs(gap) < 1e-5f ? m_TargetAmount : m_Amount + AmountResponse * gap;

        var period = Math.Max(1, Period);
        FrameCount = (FrameCount + 1) % period;
        Rotatable?.Degrees = (IsInverted ? -m_Amount : m_Amount) * Range * (MathF.Sin(MathF.Tau * FrameCount / period) + 1f);
    }
}
