using BenchmarkDotNet.Attributes;

namespace Nestwick.Benchmarks;

/// <summary>The platform layer's own share of a frame, and the cost of a clone.</summary>
public class KernelBenchmarks
{
    private HeadlessHost m_Host = null!;
    private SceneObject m_Rig = null!;

    /// <summary>The first clone of a process, waking included, of a template that came from a content file as the game's do.</summary>
    internal static ColdMeasure FirstClone { get; } = new("--cold-clone", package => package.Add("Rig", MakeRig()), () =>
    {
        var rig = Packaged.Load<SceneObject>("Rig") ?? throw new InvalidOperationException("The rig is missing.");
        ColdMeasure.Time(() => rig.Clone(), () => $"{World.FindAll<Joint>().Count} joints");
    });

    [GlobalSetup(Target = nameof(FrameWith3000RestingObjects))]
    public void SetUpResting()
    {
        m_Host = new();
        for (var i = 0; i < 75; i++) MakeRig().Clone();
    }

    [GlobalSetup(Target = nameof(FrameWith300MovingBodies))]
    public void SetUpMoving()
    {
        m_Host = new();
        for (var i = 0; i < 300; i++)
        {
            var body = new SceneObject("body").Add<Body>();
            for (var child = 0; child < 4; child++) _ = new SceneObject("child", body.Transform);
        }
    }

    [GlobalSetup(Target = nameof(CloneOf40Objects))]
    public void SetUpClone() => (m_Host, m_Rig) = (new(), MakeRig());

    [GlobalCleanup]
    public void CleanUp() => m_Host.Dispose();

    [Benchmark]
    public void FrameWith3000RestingObjects() => m_Host.Step();

    [Benchmark]
    public void FrameWith300MovingBodies() => m_Host.Step();

    /// <summary>Includes waking the clone and destroying it again.</summary>
    [Benchmark]
    public void CloneOf40Objects() => m_Rig.Clone().DestroyNow();

    /// <summary>A sleeping tree of 40 objects with 100 components that refer to each other.</summary>
    internal static SceneObject MakeRig()
    {
        List<SceneObject> parts = [SceneObject.Asleep("rig")];
        while (parts.Count < 40) parts.Add(new("part", parts[(parts.Count - 1) / 3].Transform));
        for (var i = 0; i < 100; i++)
        {
            var joint = parts[i % 40].Add<Joint>();
            (joint.m_Target, joint.m_Stiffness) = (parts[i * 7 % 40].Transform, i);
            if (i % 10 == 0) joint.m_Followers = [parts[1], parts[2]];
        }

        return parts[0];
    }

    private sealed class Joint : Component
    {
        [Authored] internal Transform? m_Target;
        [Authored] internal SceneObject[]? m_Followers;
        [Authored] internal float m_Stiffness;
        [Authored] internal Vector2 m_Arm;

        protected override void OnEnabled() => m_Arm = Vector2.UnitY;
    }

    private sealed class Body : Component
    {
        public Vector3 Sum { get; private set; }

        protected override void OnFrame()
        {
            Transform.LocalPosition = new(FrameClock.Frame % 100, 0f, 0f);
            var sum = Vector3.Zero;
            for (var read = 0; read < 10; read++)
            {
                foreach (var child in Transform.Children) sum += child.Position;
            }

            Sum = sum;
        }
    }
}
