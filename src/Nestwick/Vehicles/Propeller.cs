using VantoPlayset.Core;

namespace Nestwick.Spots.Vehicles;

/// <summary>Makes a flat picture seem to spin about the x axis, by squashing it as a rotatable turns.</summary>
public sealed class Propeller : Component, IRotatable
{
    [Authored] internal Rotatable? m_Rotatable;
    [Authored] internal Transform? m_View;

    public Rotatable? Rotatable => this.CachedInChildren(ref m_Rotatable);

    protected override void OnEnabled() => Rotatable?.OnDidRotate += Squash;

    protected override void OnDisabled() => m_Rotatable?.OnDidRotate -= Squash;

    private void Squash(Rotatable shaft)
    {
        if (m_View.IsAlive()) m_View.LocalScale = m_View.LocalScale with { Y = MathF.Cos(shaft.Radians) };
    }
}
