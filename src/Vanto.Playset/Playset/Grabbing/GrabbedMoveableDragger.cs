using VantoPlayset.Core;
using VantoSignalFlow;

namespace VantoPlaykit;

/// <summary>Gives a held body the velocity that pulls it towards the finger; a later link moves it.</summary>
public sealed class GrabbedMoveableDragger : MoveableStep
{
    [Authored] internal Component? m_GrabbableProvider;
    [Authored] internal Component? m_ResponseProvider;
    [Authored] internal float m_DefaultResponse = 0.25f;

    /// <summary>The share of the way to the finger that each step covers.</summary>
    public float Response => m_ResponseProvider.As<IFloatProvider>()?.Value ?? m_DefaultResponse;

    protected override void Step(Moveable moveable)
    {
        if (m_GrabbableProvider.As<IGrabbableProvider>()?.Value.OrNull() is not { IsGrabbed: true } held) return;
        moveable.Velocity = held.Pull * Response;
    }
}
