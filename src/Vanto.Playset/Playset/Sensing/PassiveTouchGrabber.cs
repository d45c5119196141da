using VantoPlayset.Utils.Collections;
using VantoTouch;

namespace VantoPlayset.Core;

/// <summary>Turns what a passive sensor notices into grabs. The finger is not taken: whatever lies behind gets it too.</summary>
public sealed class PassiveTouchGrabber : Component
{
    [Authored] internal PassiveTouchSensor? m_Sensor;
    [Authored] internal Grabbable? m_Grabbable;
    [Authored] internal Modes m_Mode;

    private readonly List<Touch> m_Touches = [];

    /// <summary>Which of two fingers keeps the hold.</summary>
    public enum Modes
    {
        /// <summary>A second finger is ignored.</summary>
        FirstTouch,

        /// <summary>A second finger takes over.</summary>
        LastTouch,
    }

    /// <summary>Who notices the fingers.</summary>
    public PassiveTouchSensor? Sensor => m_Sensor.OrNull();

    /// <summary>What is grabbed.</summary>
    public Grabbable? Grabbable => m_Grabbable.OrNull();

    /// <inheritdoc cref="Modes"/>
    public Modes Mode => m_Mode;

    /// <summary>The fingers that have grabbed and are not over yet.</summary>
    public IReadOnlyList<Touch> Touches => m_Touches;

    /// <summary>Lets a finger take hold, if the mode allows it.</summary>
    public void Grab(Camera? camera, Touch touch)
    {
        if (Grabbable is not { } grabbable || (Mode == Modes.FirstTouch && grabbable.IsGrabbed)) return;
        if (!m_Touches.Contains(touch)) m_Touches.Add(touch);
        grabbable.Grab(camera, touch);
    }

    /// <summary>Forgets a finger, and lets go if it is the one that holds.</summary>
    public void Release(Touch touch)
    {
        Grabbable?.Release(touch);
        m_Touches.Remove(touch);
    }

    /// <summary>Releases the fingers that have lifted or were taken away.</summary>
    public void ReleaseEndedTouches()
    {
        foreach (var touch in new Snapshot<Touch>(m_Touches))
        {
            if (touch.IsCancelledOrEnded) Release(touch);
        }
    }

    protected override void OnEnabled() => Sensor?.DidTouch += OnDidTouch;

    protected override void OnFrame() => ReleaseEndedTouches();

    protected override void OnDisabled()
    {
        m_Sensor?.DidTouch -= OnDidTouch;

        // Nobody would see these fingers lift.
        while (m_Touches is [.., var last]) Release(last);
    }

    private void OnDidTouch(PassiveTouchSensor sensor, Touch touch) => Grab(sensor.Camera, touch);
}
