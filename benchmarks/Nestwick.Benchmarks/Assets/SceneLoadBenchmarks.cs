using System.Diagnostics;
using System.Globalization;
using System.IO;
using BenchmarkDotNet.Attributes;

namespace Nestwick.Benchmarks;

/// <summary>A scene of 3,000 objects with 8,000 components and 200 meshes, from its file to awake.</summary>
public class SceneLoadBenchmarks
{
    /// <summary>Makes the program time loads in fresh processes, which BenchmarkDotNet cannot tell from their start.</summary>
    public const string ColdOption = "--cold-scene-load";

    private const string Scene = "Assets/Benchmark/Room.scn";

    private string m_Folder = "";

    /// <summary>With a folder, times the first load of this process; without, does so in ten new ones.</summary>
    public static void RunCold(string? folder)
    {
        if (folder is not null)
        {
            using var host = Begin(folder);
            var start = Stopwatch.GetTimestamp();
            SceneLoader.LoadAsync(Scene).Finish();
            var took = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{took:0} ms, {World.FindAll<Toy>().Count} toys"));
            return;
        }

        var content = new SceneLoadBenchmarks();
        content.WriteContent();
        for (var i = 0; i < 10; i++) Process.Start(Environment.ProcessPath ?? "", [ColdOption, content.m_Folder]).WaitForExit();
        content.RemoveContent();
    }

    [GlobalSetup]
    public void WriteContent()
    {
        GameTypes.Add(typeof(Toy).Assembly);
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

        var package = new PackedFile(ContentStore.PackageName);
        package.AddScene(Scene, room);
        m_Folder = Directory.CreateTempSubdirectory().FullName;
        File.WriteAllBytes(Path.Combine(m_Folder, package.Name), new ContentPacker(package).Pack(package));
    }

    [GlobalCleanup]
    public void RemoveContent() => Directory.Delete(m_Folder, recursive: true);

    /// <summary>Each load has a run of its own, so that it reads the meshes too; ending that run is part of the figure.</summary>
    [Benchmark]
    public LoadedScene? LoadWakeAndDestroy()
    {
        using var host = Begin(m_Folder);
        return SceneLoader.LoadAsync(Scene).Finish();
    }

    private static HeadlessHost Begin(string folder)
    {
        GameTypes.Add(typeof(Toy).Assembly);
        var host = new HeadlessHost();
        ContentStore.Folder = folder;
        return host;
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
