namespace VantoStore;

/// <summary>What a flow shows while it waits.</summary>
[ReferenceableView]
public class ActivityIndicatorView : AnimatedView
{
    public override void Repaint()
    {
        base.Repaint();
        var element = this.Get<ActivityIndicatorViewBase>()?.TitleText;
        if (GetTitleText() is [_, ..] title) element?.Text = title;
        else element?.Object.SetActive(false);
    }

    /// <summary>What is waited for, in the player's language; none to say nothing.</summary>
    protected virtual string? GetTitleText() => null;
}
