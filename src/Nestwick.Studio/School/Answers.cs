using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoSignalFlow;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio;

/// <summary>How a fixture answers a finger. The finger is only sensed, so it can still pan the view.</summary>
internal sealed class Answers(Site school)
{
    /// <summary>Adds a picture to a fixture, switched off.</summary>
    public static MeshRenderer Hidden(Sketch fixture, Drawing drawing)
    {
        fixture.Holding(Layered(drawing.Name).At(drawing.Origin).As(out var picture));
        var renderer = drawing.ShowOn(picture);
        renderer.Enabled = false;
        return renderer;
    }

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

    /// <summary>A key that sounds, and stays down under the finger.</summary>
    public Sketch Key(Drawing key, string clip)
    {
        var sketch = Layered(key.Name);
        Touch(sketch, key.Bounds with { X = key.Bounds.X + key.Origin.X, Y = key.Bounds.Y + key.Origin.Y }, clip)
            .WhileHeld(Hidden(sketch, key[$"{key.Name}-pressed"]));
        return sketch;
    }

    private static Action<ComponentEnabler> Switch(Component target, Component signal, Component flag) =>
        enabler => (enabler.m_Component, enabler.m_SignalProvider, enabler.m_BoolProvider) = (target, signal, flag);

    /// <summary>A sensed touch: whether a finger is down, and a signal each time that changes.</summary>
    internal sealed class Wiring(Sketch fixture, Grabbable held, ComponentEnabler change)
    {
        public void WhileHeld(Component target) => fixture.Holding(Thing("While held").With(Switch(target, change, held)));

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

        /// <summary>One touch switches something on and the next one off: touches are counted, and 2 becomes 0.</summary>
        public void Toggle(Component target) => fixture.Holding(Thing("Toggle")
            .With(out SignalGate down, gate => (gate.m_SignalProvider, gate.m_BoolProvider) = (change, held))
            .With(out FrameCounter touches, counter => counter.m_SignalProvider = down)
            .With(out SerializedInt one, one => one.m_IntValue = 1)
            .With(out IntComparison isOn, comparison => (comparison.m_IntProviderA, comparison.m_IntProviderB) = (touches, one))
            .With(out BoolInverter isOff, inverter => inverter.m_BoolProvider = isOn)
            .With(out var switched, Switch(target, touches, isOn))
            .With<FrameCountResetter>(reset =>
                (reset.m_SignalProvider, reset.m_FrameCounter, reset.m_BoolProvider) = (switched, touches, isOff)));
    }
}
