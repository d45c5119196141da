namespace VantoStore;

/// <summary>Holds a scroll view still while a form has the focus. It replaces whoever else listened to that form.</summary>
public sealed class DisableScrollOnFormFocus : Component
{
    [Authored] internal FormInputNavigation? m_FormInputNavigation;
    [Authored] internal CanvasScrollView? m_ScrollRect;

    protected override void OnFirstFrame()
    {
        if (!m_FormInputNavigation.IsAlive()) return;
        m_FormInputNavigation.FormFocusGainedAction = () => m_ScrollRect.OrNull()?.Enabled = false;
        m_FormInputNavigation.FormFocusLostAction = () => m_ScrollRect.OrNull()?.Enabled = true;
    }
}
