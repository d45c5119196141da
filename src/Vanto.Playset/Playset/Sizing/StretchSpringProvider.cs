/*
 * Serves an authored spring to signal-driven components, which read it through the interface.
 */
namespace VantoPlayset.Core;

/// <summary>Offers a chosen stretch spring.</summary>
public sealed class StretchSpringProvider : Component, IStretchSpringProvider
{
    [Authored] internal StretchSpring? m_StretchSpring;

    /// <summary>
    /// Null if none is authored; no parent is searched.
    /// </summary>
    public StretchSpring? Value => m_StretchSpring.OrNull();
}
