using System.IO;
using BenchmarkDotNet.Attributes;

namespace Nestwick.Benchmarks;

/// <summary>A scene of 3,000 objects with 8,000 components and 200 meshes, from its file to awake.</summary>
public class SceneLoadBenchmarks
{
    private const string Scene = "Assets/Benchmark/Room.scn";

    private string m_Folder = "";

    /// <summary>The first load of a process.</summary>
    internal static ColdMeasure FirstLoad { get; } = new("--cold-scene-load", AddRoom, () =>
        ColdMeasure.Time(() => SceneLoader.LoadAsync(Scene).Finish(), () => $"{World.FindAll<Toy>().Count} toys"));

    [GlobalSetup]
    public void WriteContent() => m_Folder = BenchmarkContent.Write(AddRoom);

    [GlobalCleanup]
    public void RemoveContent() => Directory.Delete(m_Folder, recursive: true);

    /// <summary>Each load has a run of its own, so that it reads the meshes too; ending that run is part of the figure.</summary>
    [Benchmark]
    public LoadedScene? LoadWakeAndDestroy()
    {
        using var host = BenchmarkContent.Begin(m_Folder);
        return SceneLoader.LoadAsync(Scene).Finish();
    }

    private static void AddRoom(PackedFile package)
    {
        var meshes = Enumerable.Range(0, 200).Select(_ => new TriangleMesh(new Vector3[500], new int[1500], new Rgba32[500])).ToArray();
        var room = SceneObject.Asleep("Room");
        for (var i = 0; i < 500; i++)
        {
            var toy = new SceneObject($"Toy {i}", room.Transform).Add<Toy>();
            for (var part = 0; part < 5; part++)
            {
                var child = new SceneObject($"Part {part}", toy.Transform);
                MeshRenderer.AddTo(child, meshes[(i + part) % meshes.Length]);
                toy.m_Parts.Add(child.Author<Joint>(joint => (joint.m_Toy, joint.m_Stiffness, joint.m_Sound) = (toy, part, "Drop")));
            }
        }

        package.AddScene(Scene, room);
    }

    private sealed class Toy : Component
    {
        [Authored] internal List<Joint> m_Parts = [];
        [Authored] internal Vector2 m_Size;
        [Authored] internal bool m_CanStack;
    }

    private sealed class Joint : Component
    {
        [Authored] internal Toy? m_Toy;
        [Authored] internal float m_Stiffness;
        [Authored] internal Vector3 m_Offset;
        [Authored] internal string? m_Sound;
    }
}
