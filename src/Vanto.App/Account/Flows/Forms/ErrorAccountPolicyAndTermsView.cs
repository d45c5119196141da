namespace VantoStore;

/// <summary>Asks to agree to the privacy policy and the terms of use, with a link to each. All its texts are the template's.</summary>
[ReferenceableView]
public class ErrorAccountPolicyAndTermsView : ActionView
{
    [Authored] internal CanvasButton? m_PrivacyButton;
    [Authored] internal CanvasButton? m_TermsButton;

    /// <summary>What the link to the privacy policy does.</summary>
    public Action? PrivacyAction { get; set; }

    /// <summary>What the link to the terms of use does.</summary>
    public Action? TermsAction { get; set; }

    public override void Repaint()
    {
        base.Repaint();
        Wire(m_PrivacyButton, PrivacyAction, () => InvokeIfNotBusy(PrivacyAction));
        Wire(m_TermsButton, TermsAction, () => InvokeIfNotBusy(TermsAction));
    }
}
