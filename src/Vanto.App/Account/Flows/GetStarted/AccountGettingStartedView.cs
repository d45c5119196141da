using VantoLocalization;
using VantoUI;
using static VantoLocalization.LocalizationUtil;

namespace VantoStore;

/// <summary>The welcome: the product's name, one button and a link.</summary>
[ReferenceableView]
public class AccountGettingStartedView : AnimatedView
{
    [Authored] internal LocalizedMeshReference? m_LocalizedTitleMeshReference;
    [Authored] internal MeshGraphic? m_LocalizedTitleMeshGraphic;
    [Authored] internal CanvasButton? m_GetStartedButton, m_AlreadyHaveAnAccountButton;
    [Authored] internal CanvasText? m_GetStartedButtonText, m_AlreadyHaveAnAccountText, m_AlreadyHaveAnAccountSignInText;

    private Routine? m_LocalizationMeshRoutine;

    /// <summary>What the button does.</summary>
    public Action? GetStartedAction { get; set; }

    /// <summary>What the link does; without it the link is hidden.</summary>
    public Action? SignInAction { get; set; }

    public override void Repaint()
    {
        base.Repaint();
        m_GetStartedButtonText?.Text = GetStartedText();
        m_AlreadyHaveAnAccountText?.Text = GetString("GettingStarted.AlreadyHaveAnAccount.Text", "Already have an account?");
        m_AlreadyHaveAnAccountSignInText?.Text = GetSignInText();
        WireButtons();
        m_AlreadyHaveAnAccountButton?.Object.SetActive(SignInAction is not null);

        StopRoutine(m_LocalizationMeshRoutine);
        if (m_LocalizedTitleMeshReference.OrNull() is { } titles && m_LocalizedTitleMeshGraphic.OrNull() is { } graphic)
            m_LocalizationMeshRoutine = StartRoutine(LocalizedMeshGraphicLoader.Show(titles.LoadAsync(), graphic));
    }

    public override void InitializeDummyValues()
    {
        base.InitializeDummyValues();
        GetStartedAction = SignInAction = () => { };
    }

    /// <summary>The link's label.</summary>
    protected virtual string GetSignInText() => GetString("GettingStarted.SignIn.Text", "Sign in");

    /// <summary>The button's label.</summary>
    protected virtual string GetStartedText() => GetString("GettingStarted.GettingStartedButton.Text", "Get started");

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        GetStartedAction = SignInAction = null;
        WireButtons();
    }

    private void WireButtons()
    {
        Wire(m_GetStartedButton, GetStartedAction);
        Wire(m_AlreadyHaveAnAccountButton, SignInAction);
    }
}
