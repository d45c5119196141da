using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoSignalFlow;

namespace Nestwick.Studio;

/// <summary>How a fixture answers a finger. The finger is only sensed, so it can still pan the view.</summary>
internal sealed class Answers(Site school)
{
    /// <summary>Lets a touch on a drawing play a clip; more can be wired to what is returned.</summary>
    public Wiring Touch(Sketch fixture, Drawing drawing, string clip) => Touch(fixture, drawing.Bounds, clip);

    /// <summary>Lets a touch within a rectangle of a fixture play a clip; more can be wired to what is returned.</summary>
    public Wiring Touch(Sketch fixture, Rect area, string clip)
    {
        // The signal comes before the grabber lets go, or a tap that is over within its first frame would be missed.
        var audio = school.Sound(clip);
        var touch = Thing("Touch")
            .With<BoxShape>(box => (box.Offset, box.Size) = (area.Center, area.Size))
            .With(out PassiveTouchSensor sensor, sensor => sensor.m_Camera = school.Camera)
            .With(out Grabbable held)
            .With(out SignalOnUpdate frame)
            .With<PassiveTouchGrabber>(grabber => (grabber.m_Sensor, grabber.m_Grabbable) = (sensor, held))
            .With(out AudioOnEnable sound, sound => (sound.m_Audio, sound.Enabled) = (audio, false))
            .With(out var change, Switch(sound, frame, held));
        fixture.Holding(touch);
        return new(fixture, held, change);
    }

    private static Action<ComponentEnabler> Switch(Component target, Component signal, Component flag) =>
        enabler => (enabler.m_Component, enabler.m_SignalProvider, enabler.m_BoolProvider) = (target, signal, flag);

    /// <summary>A sensed touch: whether a finger is down, and a signal each time that changes.</summary>
    internal sealed class Wiring(Sketch fixture, Grabbable held, ComponentEnabler change)
    {
        /// <summary>The fixture ducks under the finger and springs back.</summary>
        public void Squash() => fixture.With<Stretchable>().With(out StretchSpring spring).With<RigDriver>().With<PartDriver>().Holding(
            Thing("Squash")
                .With(out StretchSpringProvider springs, provider => provider.m_StretchSpring = spring)
                .With(out SerializedFloat depth, depth => depth.m_FloatValue = -0.12f)
                .With(out StretchSpringRestOffsetter rise, rise =>
                    (rise.m_SignalProvider, rise.m_StretchSpringProvider) = (change, springs))
                .With(out SignalGate down, gate => (gate.m_SignalProvider, gate.m_BoolProvider) = (rise, held))
                .With<StretchSpringRestOffsetter>(duck =>
                    (duck.m_SignalProvider, duck.m_StretchSpringProvider, duck.m_RestOffsetProvider) = (down, springs, depth)));
    }
}
