namespace VantoStore;

/// <summary>Asks for consent to two uses of the parent's data.</summary>
[ReferenceableView]
public class AccountDataCollectionView : AnimatedView
{
    private AccountDataCollectionViewBase? m_AccountDataCollectionViewBase;

    /// <summary>What the back button does. It is not the one of every view, so the back key does not reach it.</summary>
    public new Action? BackAction { get; set; }

    /// <summary>What the main button does, told whether both boxes are ticked.</summary>
    public Action<bool>? ContinueAction { get; set; }

    /// <summary>The back button.</summary>
    public CanvasButton? BackButton => Parts?.m_BackButton;

    /// <summary>The main button.</summary>
    public CanvasButton? ContinueButton => Parts?.m_ContinueButton;

    /// <summary>The consent to improving the app with the data.</summary>
    public ToggleStep? ImproveAppToggleStep => Parts?.m_ImproveAppToggleStep;

    /// <summary>The consent to sending them abroad.</summary>
    public ToggleStep? TransferDataToggleStep => Parts?.m_TransferDataToggleStep;

    /// <summary>Whether both are given.</summary>
    public bool HasCompletedDataCollection => ImproveAppToggleStep is { IsOn: true } && TransferDataToggleStep is { IsOn: true };

    private AccountDataCollectionViewBase? Parts => this.Cached(ref m_AccountDataCollectionViewBase);

    public override void Repaint()
    {
        base.Repaint();
        Wire(BackButton, BackAction, DispatchBackButton);
        BackButton?.Object.SetActive(BackAction is not null);
        Wire(ContinueButton, DispatchContinueButton);
        Wire(ImproveAppToggleStep?.m_ToggleButton, ToggleImproveApp);
        Wire(TransferDataToggleStep?.m_ToggleButton, ToggleTransferData);
        ImproveAppToggleStep?.ShowMark();
        TransferDataToggleStep?.ShowMark();
        AdjustTextRules();
    }

    /// <summary>Ticks or clears the first box.</summary>
    public void ToggleImproveApp() => ImproveAppToggleStep?.Flip();

    /// <summary>Ticks or clears the second box.</summary>
    public void ToggleTransferData() => TransferDataToggleStep?.Flip();

    /// <summary>Fits both labels to the number of their lines.</summary>
    public void AdjustTextRules()
    {
        CanvasLayout.RebuildNow(Transform);
        ImproveAppToggleStep?.AdjustText();
        TransferDataToggleStep?.AdjustText();
    }

    /// <summary>Goes back. Not while busy: that would close the note that is opening, and leave this view standing.</summary>
    public void DispatchBackButton() => InvokeIfNotBusy(BackAction);

    /// <summary>Hands in the answer. Not while busy: a double tap would open the next view twice.</summary>
    public void DispatchContinueButton() => InvokeIfNotBusy(() => ContinueAction?.Invoke(HasCompletedDataCollection));
}
