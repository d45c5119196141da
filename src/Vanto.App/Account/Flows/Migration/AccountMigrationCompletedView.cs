using static VantoLocalization.LocalizationUtil;

namespace VantoStore;

/// <summary>Says that the move to an account is done.</summary>
[ReferenceableView]
public class AccountMigrationCompletedView : AnimatedView
{
    [Authored] internal CanvasText? m_TitleText, m_BodyText, m_PlayNowText;
    [Authored] internal CanvasButton? m_PlayNowButton;

    /// <summary>What the one button does.</summary>
    public Action? PlayNowAction { get; set; }

    public override void Repaint()
    {
        base.Repaint();
        m_TitleText?.Text = GetString("AccountMigrationCompleted.Title.Text", "You're all set!");
        m_BodyText?.Text = GetString(
            "AccountMigrationCompleted.Body.Text",
            "We'll email you to confirm the changes. Meanwhile,\nyou're ready to play Vanto Orbly.");
        m_PlayNowText?.Text = GetString("AccountMigrationCompleted.PlayNow.Text", "Play now");
        Wire(m_PlayNowButton, PlayNowAction);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Wire(m_PlayNowButton, PlayNowAction = null);
    }
}
