/*
 * Checks the components that send, relay, count and gate signals, and the value providers they
 * read. Each test wires components together, mostly on the shared m_Object, steps the host frame
 * by frame and compares counts. FrameCounter is the usual probe: CountOf attaches one to a
 * provider, and Ticked does so for a relay driven by SignalOnUpdate.
 */
using VantoCore.Depth;
using VantoSignalFlow;

namespace Tests.Signals;

public sealed class SignalTests : GameTest
{
    private readonly SceneObject m_Object = new("wiring");

    [Fact]
    public void A_receiver_hears_each_signal_once_until_it_is_switched_off()
    {
        var counter = m_Object.Add<FrameCounter>();
        counter.Enabled = false;

        // The provider is set while the counter is off and is heard all the same. The 2 comes from
        // the first two steps: subscribing again on enabling would give 3, and after switching off
        // the last step is not heard.
        counter.SignalProvider = m_Object.Add<SignalOnUpdate>();
        Host.Step();
        counter.Enabled = true;
        Host.Step();
        counter.Enabled = false;
        Host.Step();

        Assert.Equal(2, counter.Count);
    }

    [Fact]
    public void A_clone_is_wired_to_its_own_parts()
    {
        var original = CountOf(m_Object.Add<SignalOnStart>());
        Host.Step();

        // The clone takes over the count of 1, and its own start signal makes it 2. Were it still
        // wired to the original's provider, which has already fired, it would stay at 1.
        var clone = original.Clone();
        Host.Step(2);

        Assert.Equal((1, 2), (original.Count, clone.Count));
    }

    [Fact]
    public void A_combiner_relays_each_signal_once_and_passes_over_what_is_no_provider()
    {
        var ticks = m_Object.Add<SignalOnUpdate>();
        // The list holds a component that sends no signals, a gap and the combiner itself, which
        // would answer its own signal without end if it were not passed over.
        var combiner = m_Object.Author<SignalCombiner>(c => c.m_SignalProviders = [Flag(true), null, c, m_Object.Add<SignalOnStart>()]);
        var heard = CountOf(combiner);
        combiner.Add(ticks);
        combiner.Add(ticks);

        // One start signal and two ticks make 3. Relaying the twice added provider twice would
        // give 5, and the step after Clear adds nothing.
        Host.Step(2);
        combiner.Clear();
        Host.Step();

        Assert.Equal(3, heard.Count);
    }

    /// <summary>
    /// Seven frames at an interval of 3 are two full rounds, each of which sets the counter back,
    /// and one frame over, so progress is 1/3. An interval of 0 never signals, leaves the counter
    /// alone and gives progress 0 instead of a division by zero.
    /// </summary>
    [Theory]
    [InlineData(3, 2, 1, 1f / 3f)]
    [InlineData(0, 0, 7, 0f)]
    public void A_repeater_signals_once_in_each_interval(int interval, int rounds, int count, float progress)
    {
        var (counter, repeater) = (CountOf(m_Object.Add<SignalOnUpdate>()), m_Object.Add<FrameCountRepeater>());
        (repeater.FrameCounter, repeater.RepeatInterval) = (counter, interval);
        var heard = CountOf(repeater);

        Host.Step(7);

        Assert.Equal((rounds, count, progress), (heard.Count, counter.Count, repeater.Progress));
    }

    [Theory]
    [InlineData(null, 0, 1)]
    [InlineData(false, 0, 0)]
    [InlineData(true, 1, 1)]
    public void Without_a_flag_a_gate_is_shut_but_a_resetter_works(bool? flag, int passed, int resets)
    {
        var provider = flag is { } value ? Flag(value) : null;
        // No provider drives this counter, so its 5 can only become 0 through the resetter.
        var counter = m_Object.Author<FrameCounter>(counter => counter.Count = 5);
        var gate = Ticked<SignalGate>(gate => gate.BoolProvider = provider);
        var resetter = Ticked<FrameCountResetter>(resetter => (resetter.BoolProvider, resetter.FrameCounter) = (provider, counter));

        Host.Step();

        Assert.Equal((passed, resets, resets == 1), (gate.Count, resetter.Count, counter.Count == 0));
    }

    /// <summary>
    /// A signal normally means that the target's state changed: in the second row it is already on,
    /// so nothing is sent. The third row asks for a signal regardless. The fourth shows the limit
    /// of that: EnableOnly does not act on a false flag, so even then nothing is relayed.
    /// </summary>
    [Theory]
    [InlineData(ComponentEnabler.Modes.EnableAndDisable, true, false, false, false, 1)]
    [InlineData(ComponentEnabler.Modes.EnableAndDisable, true, true, false, true, 0)]
    [InlineData(ComponentEnabler.Modes.EnableAndDisable, true, true, true, true, 1)]
    [InlineData(ComponentEnabler.Modes.EnableOnly, true, false, true, true, 0)]
    [InlineData(ComponentEnabler.Modes.EnableOnly, false, true, false, true, 1)]
    [InlineData(ComponentEnabler.Modes.DisableOnly, false, true, true, false, 0)]
    [InlineData(ComponentEnabler.Modes.DisableOnly, true, false, false, false, 1)]
    public void An_enabler_acts_only_in_its_modes_direction(
        ComponentEnabler.Modes mode, bool before, bool flag, bool alwaysRelays, bool after, int signals)
    {
        var target = m_Object.Author<SerializedFloat>(target => target.Enabled = before);
        var heard = Ticked<ComponentEnabler>(
            e => (e.Component, e.BoolProvider, e.Mode, e.IsSignalAlwaysRelayed) = (target, Flag(flag), mode, alwaysRelays));

        Host.Step();

        Assert.Equal((after, signals), (target.Enabled, heard.Count));
    }

    /// <summary>
    /// With no flags at all, And gives true and Or gives false.
    /// </summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true, true, true)]
    [InlineData(false, true, true, false)]
    [InlineData(false, false, false)]
    public void Operators_read_only_the_operands_that_offer_a_flag(bool all, bool any, params bool[] flags)
    {
        Assert.Equal((all, any), (Read<AndOperator>(), Read<OrOperator>()));

        // The operator itself, a gap and an integer provider come before the real flags. Reading
        // itself would recurse without end.
        bool Read<T>() where T : BoolOperator =>
            m_Object.Author<T>(o => o.m_Operands = [o, null, m_Object.Add<SerializedInt>(), .. flags.Select(Flag)]).Value;
    }

    [Fact]
    public void A_destroyed_provider_counts_as_missing()
    {
        var (a, b, comparison) = (m_Object.Add<FrameCounter>(), m_Object.Add<SerializedInt>(), m_Object.Add<IntComparison>());
        (comparison.IntProviderA, comparison.IntProviderB, comparison.Mode, b.m_IntValue) = (a, b, IntComparison.Modes.LessThan, 7);
        // The counter's 0 is less than 7. If the destroyed component were still read, its 7 would
        // keep the answer true.
        Assert.True(comparison.Value);

        b.DestroyNow();

        Assert.False(comparison.Value);
    }

    /// <summary>
    /// Angles end up from -180 up to but not including 180, so 180 itself becomes -180, and -450 +
    /// 360 = -90. The vector is compared with the unwrapped angle, as wrapping must not change the
    /// direction.
    /// </summary>
    [Theory]
    [InlineData(190f, -170f)]
    [InlineData(180f, -180f)]
    [InlineData(-450f, -90f)]
    public void A_polar_vector_wraps_its_angle(float degrees, float wrapped)
    {
        var polar = m_Object.Author<PolarVectorProvider>(polar => (polar.Magnitude, polar.Degrees) = (2f, degrees));

        Assert.Equal(wrapped, polar.Degrees);
        Assert.Equal(2f * MathF.Sin(degrees * Maths.RadiansPerDegree), polar.Value.Y, 1e-5f);
    }

    [Fact]
    public void A_curve_stands_in_for_its_missing_controls()
    {
        var curve = m_Object.Author<CubicBezierCurve>(curve => curve.Control3 = new SceneObject("end").Transform);
        m_Object.Transform.Position = new(8f, 0f, 0f);

        // The three missing controls fall back on the curve's own position, x = 8, and the fourth
        // lies at 0. At 0.5 the weights are 1/8, 3/8, 3/8 and 1/8, which gives 8 * 7/8 = 7.
        Assert.Equal(new(7f, 0f, 0f), curve.Evaluate(0.5f));
    }

    [Fact]
    public void A_signal_moves_a_layer_to_the_front_of_another()
    {
        var (child, parent) = (new SceneObject("child").Add<Layer>(), new SceneObject("parent").Add<Layer>());
        new SceneObject("first", parent.Transform).Add<Layer>();
        var heard = Ticked<LayerParentSetter>(s => (s.ChildLayerProvider, s.ParentLayerProvider) = (Offer(child), Offer(parent)));

        Host.Step();

        // Rank 2 puts the child after both the parent and the layer that was already under it.
        Assert.Equal((2, 1), (child.Rank, heard.Count));

        SerializedLayer Offer(Layer layer) => m_Object.Author<SerializedLayer>(offer => offer.m_Layer = layer);
    }

    private SerializedBool Flag(bool value) => m_Object.Author<SerializedBool>(flag => flag.BoolValue = value);

    private FrameCounter CountOf(ISignalProvider provider) => m_Object.Author<FrameCounter>(counter => counter.SignalProvider = provider);

    /// <summary>Makes a relay that is signalled each frame, and returns the count of its own signals.</summary>
    private FrameCounter Ticked<T>(Action<T> setUp) where T : SignalRelay
    {
        // The relay's own output is counted, not the ticks that reach it, so a relay that holds a
        // signal back shows 0.
        var relay = m_Object.Author(setUp);
        relay.SignalProvider = m_Object.Add<SignalOnUpdate>();
        return CountOf(relay);
    }
}
