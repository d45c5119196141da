using VantoPlayset.Core;
using VantoTouch;

namespace VantoPlayset.Spots;

/// <summary>Lets a contact operator work only while a finger holds something.</summary>
public sealed class ContactOperatorRequireGrab : Component
{
    [Authored] internal ContactOperator? m_Operator;
    [Authored] internal Grabbable? m_Grabbable;

    /// <summary>Who is switched.</summary>
    public ContactOperator? Operator => m_Operator.OrNull();

    /// <summary>What has to be held.</summary>
    public Grabbable? Grabbable => m_Grabbable.OrNull();

    /// <summary>Switches the operator, if there is one.</summary>
    public void SetOperatorEnabled(bool isEnabled) => Operator?.Enabled = isEnabled;

    /// <summary>Follows a finger that has come or gone.</summary>
    public void OnGrabOrRelease(Grabbable grabbable, Touch touch) => SetOperatorEnabled(grabbable.IsGrabbed);

    protected override void OnEnabled()
    {
        SetOperatorEnabled(Grabbable is { IsGrabbed: true });
        m_Grabbable?.OnGrab += OnGrabOrRelease;
        m_Grabbable?.OnRelease += OnGrabOrRelease;
    }

    protected override void OnDisabled()
    {
        m_Grabbable?.OnGrab -= OnGrabOrRelease;
        m_Grabbable?.OnRelease -= OnGrabOrRelease;
        SetOperatorEnabled(true);
    }
}
