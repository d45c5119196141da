using VantoTouch;
using VantoUtils;

namespace VantoApp;

/// <summary>Gives the touch areas in the depth group on its object priorities by their order in it.</summary>
public sealed class DepthGroupTouchAreaPrioritizer : Component
{
    /// <summary>The priority of the backmost element.</summary>
    [Authored] public int BasePriority;

    private DepthGroup? m_DepthGroup;

    protected override void OnEnabled() => this.Cached(ref m_DepthGroup)?.OnSetElementDepth += Prioritize;

    protected override void OnDisabled() => m_DepthGroup?.OnSetElementDepth -= Prioritize;

    private void Prioritize(DepthGroup group, IDepthGroupElement element) =>
        (element as Component).OrNull()?.Get<TouchArea>()?.Priority = group.Elements.IndexOf(element) + BasePriority;
}
