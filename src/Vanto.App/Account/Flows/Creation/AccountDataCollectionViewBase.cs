namespace VantoStore;

/// <summary>The parts of an <see cref="AccountDataCollectionView"/>.</summary>
public sealed class AccountDataCollectionViewBase : Component
{
    [Authored] internal CanvasButton? m_BackButton, m_ContinueButton;
    [Authored] internal ToggleStep? m_ImproveAppToggleStep, m_TransferDataToggleStep;
}
