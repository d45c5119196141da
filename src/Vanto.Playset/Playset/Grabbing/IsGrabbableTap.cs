using VantoPlayset.Core;
using VantoSignalFlow;

namespace VantoPlaykit;

/// <summary>Tells whether an object is held by a finger that may still turn out to be a tap.</summary>
public sealed class IsGrabbableTap : Component, IBoolProvider
{
    [Authored] internal Component? m_GrabbableProvider;

    public bool Value => m_GrabbableProvider.As<IGrabbableProvider>()?.Value.OrNull() is { IsGrabbed: true, Touch.IsTap: true };
}
