namespace VantoPlayset.Core;

/// <summary>The spring of something that squashes and stretches.</summary>
public sealed class StretchSpring : SizeSpring
{
    [Authored] internal Stretchable? m_Stretchable;
    [Authored] internal float m_StretchLimit;

    /// <summary>What is stretched; unless authored, the nearest stretchable at or above the object.</summary>
    public Stretchable? Stretchable => this.CachedInParents(ref m_Stretchable);

    /// <summary>The scene units by which one push can stretch it; 0 for no limit.</summary>
    public float StretchLimit { get => m_StretchLimit; set => m_StretchLimit = value; }

    private protected override SizeBody? Body => Stretchable;

    private protected override float Limit => m_StretchLimit;

    protected override void OnAuthored() => (m_Stiffness, m_Damping) = (0.1f, 0.2f);
}
