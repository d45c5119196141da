using VantoNavigation.Depth;

namespace Menajo;

/// <summary>Describes a title whose depth layers register all at once, when its scene has come in.</summary>
public sealed class ContentInfo : VantoApp.Content.ContentInfo
{
    public override void OnProjectNavigatorWillActivateContent() => LayerRootHelper.OnProjectNavigatorWillActivateContent();

    public override void OnProjectNavigatorDidDeactivateContent() => LayerRootHelper.OnProjectNavigatorDidDeactivateContent();
}
