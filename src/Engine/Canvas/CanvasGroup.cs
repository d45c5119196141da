namespace Engine;

/// <summary>Fades all graphics at and below its object, and can make all controls there ignore presses.</summary>
public sealed class CanvasGroup : Component
{
    [Authored] private float m_Alpha = 1f;
    [Authored] private bool m_IsInteractable = true;
    [Authored] private bool m_TakesPresses = true;

    /// <summary>How opaque the group is, from 0 to 1; groups inside each other multiply.</summary>
    public float Alpha { get => m_Alpha; set => m_Alpha = Maths.Clamp01(value); }

    /// <summary>Whether its controls react. If not, they still keep presses from what lies behind them.</summary>
    public bool IsInteractable { get => m_IsInteractable; set => m_IsInteractable = value; }

    /// <summary>Whether presses land on the group at all; if not, they go through it.</summary>
    public bool TakesPresses { get => m_TakesPresses; set => m_TakesPresses = value; }

    /// <summary>Whether no group at or above a place forbids its controls to react.</summary>
    internal static bool AllowsInteraction(Transform? place) => place is null
        || (place.Object.Get<CanvasGroup>() is not { Enabled: true, IsInteractable: false } && AllowsInteraction(place.Parent));
}
