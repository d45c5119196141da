namespace VantoStore;

/// <summary>The backdrop that covers the scene behind full-screen views.</summary>
public sealed class BackgroundView : View
{
    public override IEnumerator Appear(bool animated) => TransitionUtil.FadeIn(this, animated);

    public override IEnumerator Disappear(bool animated) => TransitionUtil.FadeOut(this, animated);

    /// <summary>Lets the backdrop be seen and take presses.</summary>
    public void ShowBackgroundGraphic() => this.Get<CanvasGraphic>()?.Enabled = true;

    /// <summary>Lets the scene be seen.</summary>
    public void HideBackgroundGraphic() => this.Get<CanvasGraphic>()?.Enabled = false;
}
