/*
 * Checks when a tool's contact with an object triggers its operation, and how pieces on shelves
 * are gathered for one that needs no contact. The constructor gives the contact operator a
 * Counter, which records each operand it receives. Cooldown and grab rules are then attached to
 * that same operator and restrict it. Operand supplies the collider and toggle interfaces by which
 * an object can be recognised as a target.
 */
using VantoPlayset.Sockets;
using VantoPlayset.Spots;
using VantoPlayset.Spots.Toggling;
using VantoPlayset.Toggles;
using VantoSignalFlow;

namespace Tests.Operating;

public sealed class ContactTests : ToyBoxTest
{
    private readonly SceneObject m_Tool = new("tool");
    private readonly Counter m_Counter;
    private readonly ContactOperator m_Contact;
    private readonly Operand m_Lamp = Operand.On(new SceneObject("lamp"));

    public ContactTests()
    {
        m_Counter = m_Tool.Add<Counter>();
        m_Contact = m_Tool.Author<ContactOperator>(it => it.Operation = m_Counter);
        Host.Step();
    }

    /// <summary>
    /// An x is a frame in contact and a dot one without. Contact must be absent for the whole
    /// cooldown before it counts anew. In "x..x..x" with cooldown 3 each touch restarts the wait
    /// after only two clear frames, so just the first counts, while "x...x" has three and counts
    /// twice.
    /// </summary>
    [Theory]
    [InlineData(1, "xxx.x", 2)]
    [InlineData(3, "x..x..x", 1)]
    [InlineData(3, "x...x", 2)]
    public void A_contact_counts_again_only_after_a_pause(int cooldown, string frames, int operations)
    {
        m_Tool.Author<ContactOperatorCooldown>(it => (it.m_Operator, it.m_DurationInFrames) = (m_Contact, cooldown));

        foreach (var frame in frames)
        {
            // The lamp is one unit wide at the origin, so 3 units away is clearly out of contact.
            m_Tool.Transform.XY = new(frame == 'x' ? 0f : 3f, 0f);
            m_Contact.Operate(m_Lamp);
            Host.Step();
        }

        Assert.Equal(operations, m_Counter.Operands.Count);
        Assert.False(m_Lamp.Get<BoxShape>()!.Enabled);
    }

    [Fact]
    public void A_tool_that_needs_a_hand_works_only_while_it_is_held()
    {
        var toy = Box.Toy(0f);
        var rule = m_Tool.Author<ContactOperatorRequireGrab>(it => (it.m_Operator, it.m_Grabbable) = (m_Contact, toy.Grabbable));
        Assert.False(m_Contact.DetectCollision(m_Lamp));

        var finger = Press(toy);
        Assert.True(m_Contact.DetectCollision(m_Lamp));
        // An operand without a collider gives false instead of an exception, even while the tool
        // is held.
        Assert.False(m_Contact.DetectCollision("no collider"));

        LetGo(finger);
        Assert.False(m_Contact.DetectCollision(m_Lamp));
        // A disabled rule no longer restricts the operator, so contact works without a hand again.
        rule.Enabled = false;
        Assert.True(m_Contact.DetectCollision(m_Lamp));
    }

    [Fact]
    public void A_station_reaches_each_toggling_piece_of_several_shelves_once_without_contact()
    {
        Socket[] shelves = [Box.Shelf(-3f, 0f), Box.Shelf(3f, 0f)];
        var processor = m_Tool.Add<TogglingPieceProcessor>();
        var compound = m_Tool.Add<CompoundEnumerableObjects>();
        // The compound lists itself and the first shelf appears twice. Reading it must neither
        // recurse without end nor return the lamp a second time.
        compound.ObjectProviders.AddRange([compound, Contents(shelves), Contents(shelves[..1])]);
        var (lamp, plain) = (Box.Toy(-1f), Box.Toy(1f));
        var operand = Operand.On(lamp.Object);
        shelves[0].Attach(lamp);
        shelves[1].Attach(plain);
        var always = m_Tool.Author<ApplyUnaryOperation>(it => it.Operation = m_Counter);

        foreach (var each in compound.Value) always.Operate(each);
        always.Enabled = false;
        // The operator is disabled by now, so this call must add no second entry to the counter.
        always.Operate(operand);

        // The plain toy is left out because only the lamp carries an Operand.
        Assert.Equal([operand], m_Counter.Operands);

        Component Contents(Socket[] sockets) =>
            m_Tool.Author<SocketContentsProvider>(it => (it.Sockets, it.Processor) = (sockets, processor));
    }

    private sealed class Counter : Component, IUnaryOperation
    {
        public List<object?> Operands { get; } = [];

        public void ApplyOperation(object? operand) => Operands.Add(operand);
    }

    private sealed class Operand : Component, ICollider2DProvider, IToggleRouterProvider
    {
        Collider2D? ICollider2DProvider.Value => this.Get<BoxShape>();

        /// <summary>
        /// A null router is enough here: the piece is picked out by having the interface, not by
        /// what it returns.
        /// </summary>
        ToggleRouter? IToggleRouterProvider.Value => null;

        public static Operand On(SceneObject item) => item.Author<BoxShape>(box => box.Size = Vector2.One).Object.Add<Operand>();
    }
}
