/*
 * Checks what a clone takes from its source and when authoring defaults are applied. A rig holds
 * references to its own tree, to an outside object and to nothing, in arrays, in structs within a
 * list and in single fields. After cloning, references into the tree must point to the matching
 * part of the copy and the others must stay as they were.
 */
namespace Tests.Objects;

public sealed class CloningTests : GameTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void References_inside_the_tree_follow_the_copy_and_others_stay(bool compiled)
    {
        // The second case compiles the layout first, so that both ways of copying fields meet the
        // same checks.
        if (compiled) AuthoredLayout.Of(typeof(Rig)).Compile();
        var outside = new SceneObject("outside").Add<Joint>();
        var rig = SceneObject.Asleep("rig").Add<Rig>();
        var joint = new SceneObject("joint", rig.Transform).Add<Joint>();
        joint.Enabled = false;
        rig.m_Joints = [joint, outside, null];
        rig.m_Links = [new() { m_Place = joint.Transform, m_Weight = 2f }];
        rig.m_Owner = rig.Object;
        rig.m_Offsets = [Vector2.One];
        // This property is not marked as authored, so the copy must leave it null.
        rig.Cache = joint;

        var copy = rig.Clone();

        var copiedJoint = copy.GetInChildren<Joint>()!;
        Assert.Equal([copiedJoint, outside, null], copy.m_Joints);
        Assert.Equal((copiedJoint.Transform, 2f), (copy.m_Links[0].m_Place, copy.m_Links[0].m_Weight));
        // The owner was noted in the created callback, so this proves that references are
        // redirected before the copy wakes.
        Assert.Same(copy.Object, copy.OwnerAtCreation);
        // The array is copied rather than shared, so a change to one rig would not reach the
        // other.
        Assert.NotSame(rig.m_Offsets, copy.m_Offsets);
        Assert.Equal(rig.m_Offsets, copy.m_Offsets);
        Assert.Null(copy.Cache);
        Assert.False(copiedJoint.Enabled);
        Assert.Same(joint, rig.m_Joints[0]);
    }

    [Fact]
    public void Only_an_author_gets_authoring_defaults_also_on_required_companions()
    {
        var added = new SceneObject("added").Add<Spring>();
        var authored = new SceneObject("authored").Author<Spring>();

        // The joint is never added by hand. It comes along because the spring requires it, and
        // gets its mass of 1 only when the spring is authored.
        Assert.Equal((0f, 1f), (added.Get<Joint>()!.m_Mass, authored.Get<Joint>()!.m_Mass));
    }

    private struct Link
    {
        [Authored] internal Transform? m_Place;
        [Authored] internal float m_Weight;
    }

    private sealed class Joint : Component
    {
        [Authored] internal float m_Mass;

        protected override void OnAuthored() => m_Mass = 1f;
    }

    [Requires(typeof(Joint))]
    private sealed class Spring : Component;

    private sealed class Rig : Component
    {
        [Authored] internal Joint?[] m_Joints = [];
        [Authored] internal List<Link> m_Links = [];
        [Authored] internal Vector2[] m_Offsets = [];
        [Authored] internal SceneObject? m_Owner;

        public Joint? Cache { get; set; }

        public SceneObject? OwnerAtCreation { get; private set; }

        protected override void OnCreated() => OwnerAtCreation = m_Owner;
    }
}
