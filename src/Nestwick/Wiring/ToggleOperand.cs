using VantoPlayset.Toggles;
using VantoSignalFlow;

namespace Nestwick;

/// <summary>Something that the wand can change: the shape that it has to touch, and the toggles that then move on.</summary>
public sealed class ToggleOperand : Component, ICollider2DProvider, IToggleRouterProvider
{
    [Authored] internal Collider2D? m_Collider;
    [Authored] internal ToggleRouter? m_Router;

    Collider2D? ICollider2DProvider.Value => m_Collider.OrNull();

    ToggleRouter? IToggleRouterProvider.Value => m_Router.OrNull();
}
