/*
 * Checks the components that send forces to a list of targets: a gate that limits them, and
 * senders that react to a touch or an arrival. The nested Pushed records each force it is given,
 * in order, so a test can compare both what came through and how often.
 */
using VantoPlayset.Core;
using VantoPlayset.Effects.Force;

namespace Tests.Forces;

public sealed class PushTests : ToyBoxTest
{
    private readonly Pushed m_Target;

    public PushTests() => m_Target = new SceneObject("target").Add<Pushed>();

    [Fact]
    public void A_gate_caps_what_it_passes_and_drops_what_follows_too_soon()
    {
        var gate = m_Target.Object.Author<ForceInputTimeGate>(it => (it.m_ForceClamp, it.m_InputCoolDown) = (2f, 0.5f));
        // The null and the camera stand ahead of the real target, so it is reached only if they
        // are passed over.
        gate.m_Targets = [null, Box.Camera, m_Target];

        // The force of 4 is cut to 2. The next comes 12 frames later, within the cooldown, and is
        // dropped. The last, 36 frames after the one that passed, gets through whole, as its
        // length is only 1.
        foreach (var (frames, force) in new (int, Vector2)[] { (120, new(0f, 4f)), (12, new(1f, 0f)), (24, new(0.6f, 0.8f)) })
        {
            Host.Step(frames);
            gate.ApplyForce(force);
        }

        Assert.Equal([new(0f, 2f), new(0.6f, 0.8f)], m_Target.Forces);
    }

    [Fact]
    public void A_touch_and_an_arrival_anywhere_in_a_stack_each_push_once_while_enabled()
    {
        var shelf = Box.Shelf(0f, 0f);
        var bell = Make.Place("bell", new(4f, 2f), Box.Fixtures);
        bell.Author<BoxShape>(box => box.Size = Vector2.One);
        bell.Author<PassiveTouchSensor>();
        var touch = bell.Author<ForceOnTouch>(it => (it.m_Targets, it.m_Direction) = ([m_Target], ForceUtil.ForceDirection.Left));
        bell.Author<ForceOnAttach>(it => (it.m_Targets, it.m_Socket) = ([m_Target], shelf));

        // The inner toy lands on the shelf and the outer one on that toy, so the second arrival is
        // in a socket above the watched one, yet it must push as well.
        Box.Toy(default, Box.Toy(default, shelf).Socket!);
        LetGo(Press(4f, 2f));
        touch.Enabled = false;
        LetGo(Press(4f, 2f));

        // Strength is checked only as a range below, so directions are compared after scaling to
        // length 1 and rounding.
        Assert.Equal([Vector2.UnitY, Vector2.UnitY, -Vector2.UnitX], m_Target.Forces.Select(force => Vector2.Round(force.Normalized())));
        Assert.All(m_Target.Forces, force => Assert.InRange(force.Length(), 0.25f, 2f));
    }

    private sealed class Pushed : Component, IForceable
    {
        public List<Vector2> Forces { get; } = [];

        public void ApplyForce(Vector2 force) => Forces.Add(force);
    }
}
