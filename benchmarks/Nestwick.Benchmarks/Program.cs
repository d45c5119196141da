using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Diagnosers;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Nestwick.Benchmarks;

if (SceneLoadBenchmarks.FirstLoad.TryRun(args) || KernelBenchmarks.FirstClone.TryRun(args) || RosterMeasure.TryRun(args)) return;
if (CreatorFrames.TryRun(args)) return;

// In this process, so that the benchmarks find the content and the native libraries beside the program.
var config = DefaultConfig.Instance
    .AddJob(Job.ShortRun.WithIterationCount(10).WithToolchain(InProcessEmitToolchain.Instance))
    .AddDiagnoser(MemoryDiagnoser.Default);

BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args, config);
