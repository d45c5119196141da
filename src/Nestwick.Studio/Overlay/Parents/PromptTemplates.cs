using VantoStore;
using static Nestwick.Studio.Frames;

namespace Nestwick.Studio;

/// <summary>The views that any flow may show while it waits or when it fails, and the prompts to update and to share.</summary>
internal sealed class PromptTemplates : ViewTemplates
{
    public override IEnumerable<Sketch> Make() =>
    [
        Waiting<ActivityIndicatorView>(),
        Waiting<ActivityIndicatorConnectingView>(),
        Message<ErrorGenericView>("Alert", titled: false, buttons: 0),
        Message<ErrorNoInternetView>("Cloud", titled: false, buttons: 0),
        Message<ErrorNoInternetRetryView>("Cloud", titled: false),
        Message<ErrorTroubleConnectingView>("Cloud", titled: false),
        Message<AppUpdateView>("Download"),
        Message<SocialShareView>("Heart"),
    ];
}
