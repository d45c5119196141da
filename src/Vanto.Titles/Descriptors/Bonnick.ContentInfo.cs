using VantoApp.Content;

namespace Bonnick;

/// <summary>Describes the one title that is played upright.</summary>
public class ContentInfo : VantoApp.Content.ContentInfo
{
    /// <summary>What turned the screen, for as long as the content is active.</summary>
    public PortraitAppHelper? PortraitHelper { get; private set; }

    public override void OnProjectNavigatorWillActivateContent()
    {
        PortraitHelper = new();
        PortraitHelper.TransitionIntoPortraitApp();
        FrameClock.TargetFrameRate = 60;
    }

    public override void OnProjectNavigatorDidDeactivateContent()
    {
        PortraitHelper?.TransitionOutOfPortraitApp();
        PortraitHelper = null;
    }
}
