namespace VantoPlayset.Core;

/// <summary>The spring of something that swells and shrinks.</summary>
public sealed class ScaleSpring : SizeSpring
{
    [Authored] internal Scaleable? m_Scaleable;
    [Authored] internal float m_ScaleLimit;

    /// <summary>What is scaled; unless authored, the nearest scaleable at or above the object.</summary>
    public Scaleable? Scaleable => this.CachedInParents(ref m_Scaleable);

    /// <summary>The scene units by which one push can make it grow; 0 for no limit.</summary>
    public float ScaleLimit { get => m_ScaleLimit; set => m_ScaleLimit = value; }

    private protected override SizeBody? Body => Scaleable;

    private protected override float Limit => m_ScaleLimit;
}
