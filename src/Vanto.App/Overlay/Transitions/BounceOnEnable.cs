using VantoUtils;

namespace VantoStore;

/// <summary>Lets its object spring up when it is shown. Unlike a view's transition, that keeps no button waiting.</summary>
[Requires(typeof(BounceScaleBehaviour))]
public sealed class BounceOnEnable : Component
{
    protected override void OnEnabled() => this.Get<BounceScaleBehaviour>()?.Trigger();
}
