/*
 * Builds a character in code for the tests of faces, looks, meals and states. The constructor
 * makes the root inactive, assembles the mind with its states and the head with its face and eye,
 * and only then switches the root on. Tests reach the parts through the properties, send messages
 * through Driver and read the result from State. Join adds further members to a state, and
 * Expression makes faces whose meshes have known sizes.
 */
using VantoCore.Depth;
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Behaviours;

namespace Tests;

/// <summary>The smallest character: a face with one eye, a mouth, a head that tilts, and five empty states.</summary>
internal sealed class Puppet
{
    public Puppet(Transform parent, Vector2 position = default)
    {
        // The step is shared by the whole process and not owned by the puppet; the frame counts in
        // the tests rest on it.
        FrameClock.FixedStep = FrameClock.StandardDelta;
        // Found or added at the top of the tree, so several puppets under one root share a
        // manager.
        parent.Root.Object.GetOrAdd<RigManager>();
        Root = Make.Place("puppet", position, parent);
        // Kept off until the states and the face are in place, so that nothing starts half built.
        Root.SetActive(false);
        Root.Add<Moveable>();
        Rig = Root.Add<RigDriver>();
        Mind = Make.Place("mind", position, Root.Transform);
        Switcher = Mind.Add<RigBehaviourSwitcher>();
        // The names given to the state objects here are what State returns, and the tests compare
        // them literally.
        Look = Child("look", Mind).Add<CompoundLookBehaviour>();
        Switcher.LookState = Look;
        Switcher.IdleState = Idle = Child("idle", Mind).Add<CompoundBehaviour>();
        Switcher.EatReactionState = Child("eat", Mind).Add<CompoundBehaviour>();
        Switcher.FaceReactionState = Child("react", Mind).Add<CompoundBehaviour>();
        Switcher.SleepState = Child("sleep", Mind).Add<CompoundBehaviour>();
        // Set while the root is still off, so that the driver starts in idle.
        Driver.m_Behaviour = Idle;

        var head = Child("head", Root);
        head.Author<Rotatable>();
        Head = head.Author<RotationSpring>();
        Face = head.Author<Face>(face => (face.m_Transition, face.m_TransitionDuration) = (Expression("between"), 1f));
        var eye = Child("eye", head);
        // The eye's own object carries the white, and the pupil is a child that can move within
        // it.
        Eye = eye.Author<Eye>(it => (it.m_Shape, it.m_Pupil) = (Part(eye, FacePartKey.Eye), Part(Child("pupil", eye), FacePartKey.Pupil)));
        head.Add<Layer>();
        Root.SetActive(true);
        Mouth = head.Author<EatingMouth>();
        Mind.Add<EatingMouthActivator>().Mouth = Mouth;
    }

    public SceneObject Root { get; }

    public SceneObject Mind { get; }

    public RigDriver Rig { get; }

    public RigBehaviourSwitcher Switcher { get; }

    public RigBehaviourDriver Driver => Switcher.BehaviourDriver!;

    public CompoundBehaviour Idle { get; }

    public CompoundLookBehaviour Look { get; }

    public RotationSpring Head { get; }

    public Face Face { get; }

    public Eye Eye { get; }

    public EatingMouth Mouth { get; }

    /// <summary>
    /// Null when the driver has no behaviour or one that is not a Component.
    /// </summary>
    public string? State => (Driver.Behaviour as Component)?.Object.Name;

    /// <summary>An expression with a white of half-size (1, 0.5) and a pupil of half-size 0.25.</summary>
    public static FaceExpression Expression(string name, SoundClip? voice = null) => new()
    {
        Name = name,
        m_Meshes = [Box(2f, 1f), Box(0.5f, 0.5f), null],
        Voiceovers = voice is null ? [] : [new() { AudioClip = voice, Volume = 0.4f }],
    };

    /// <summary>Adds a member to a state, on the state's object.</summary>
    public static T Join<T>(IRigBehaviour? state, Action<T>? setUp = null) where T : Component
    {
        // The state must be a Component as well as a compound, and a null fails here. Join does
        // not call Activate, so a test that adds to the running idle state does so itself where it
        // needs the member started.
        var member = ((Component)state!).Object.Author(setUp);
        ((ICompoundBehaviour)state).AddBehaviour(member);
        return member;
    }

    /// <summary>
    /// Takes full sizes, twice the half-sizes that the tests count with.
    /// </summary>
    private static TriangleMesh Box(float width, float height) => TriangleMesh.Quad(Rect.Around(default, new(width, height)), Rgba32.White);

    private static SceneObject Child(string name, SceneObject parent) => new(name, parent.Transform);

    private static FacePart Part(SceneObject item, FacePartKey key)
    {
        // The mesh comes from a throwaway expression, so a part starts with the size it will have
        // in later ones.
        MeshRenderer.AddTo(item, Expression("").GetMesh(key));
        return item.Author<FacePart>(part => part.m_Key = key);
    }
}
