using System.Collections.Concurrent;
using System.Diagnostics;
using System.IO;
using System.Net;
using System.Text;
using System.Threading;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace Tests;

/// <summary>
/// A real web server on this machine that plays any service and notes what it is asked. While it lives, each headless frame
/// waits in real time for the calls under way, except those whose reply the test holds back: so replies come in the next frame.
/// </summary>
public sealed class TestService : IDisposable
{
    /// <summary>Only keeps a broken test from hanging.</summary>
    private static readonly TimeSpan s_Patience = TimeSpan.FromSeconds(30);

    private readonly ConcurrentQueue<TestRequest> m_Requests = [];
    private readonly ConcurrentStack<(string Method, string Path, Func<TestRequest, Reply> Answer)> m_Routes = [];
    private readonly ConcurrentDictionary<object, Task> m_Held = [];
    private readonly HeadlessHost m_Host;
    private readonly WebApplication m_Server;
    private TaskCompletionSource m_NextFrame = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public TestService(HeadlessHost host)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        m_Server = builder.Build();
        m_Server.Run(Serve);
        Task.Run(() => m_Server.StartAsync()).Wait();
        Address = m_Server.Urls.Single();
        m_Host = host;
        host.FrameComing += AwaitCalls;
    }

    /// <summary>Writes the answer to a request.</summary>
    public delegate Task Reply(HttpContext context);

    /// <summary>The base address, without a slash at its end.</summary>
    public string Address { get; }

    /// <summary>All requests so far, oldest first.</summary>
    public IReadOnlyList<TestRequest> Requests => [.. m_Requests];

    public static Reply Text(string text, int status = 200) => Bytes(Encoding.UTF8.GetBytes(text), status);

    public static Reply Bytes(byte[] bytes, int status = 200) => context =>
    {
        (context.Response.StatusCode, context.Response.ContentLength) = (status, bytes.Length);
        return bytes.Length == 0 ? Task.CompletedTask : context.Response.Body.WriteAsync(bytes).AsTask();
    };

    public static Reply Redirect(string address, int status = 307) => context =>
    {
        (context.Response.StatusCode, context.Response.Headers.Location) = (status, address);
        return Task.CompletedTask;
    };

    /// <summary>Half of some bytes, and then the line goes dead.</summary>
    public static Reply Cut(byte[] bytes) => async context =>
    {
        await SendHalf(context, bytes);
        context.Abort();
    };

    /// <summary>Half of some bytes, and then nothing. Frames wait until the caller gives up.</summary>
    public static Reply Stall(byte[] bytes) => async context =>
    {
        await SendHalf(context, bytes);
        await Task.Delay(s_Patience, context.RequestAborted);
    };

    /// <summary>Zeros of no stated length, for as long as the caller listens, up to a gigabyte.</summary>
    public static Reply Flood() => async context =>
    {
        var zeros = new byte[1024 * 1024];
        for (var i = 0; i < 1024; i++) await context.Response.Body.WriteAsync(zeros, context.RequestAborted);
    };

    /// <summary>Some bytes in pieces, with a frame between each two.</summary>
    public Reply Drip(byte[] bytes, int pieces) => async context =>
    {
        context.Response.ContentLength = bytes.Length;
        foreach (var (index, piece) in bytes.Chunk(bytes.Length / pieces + 1).Index())
        {
            if (index > 0)
            {
                await Task.Delay(10);
                await Hold(Volatile.Read(ref m_NextFrame).Task, context);
            }

            await context.Response.Body.WriteAsync(piece);
        }
    };

    /// <summary>A reply that waits for a task while the frames run on.</summary>
    public Reply Held(Task until, Reply reply) => async context =>
    {
        await Hold(until, context);
        await reply(context);
    };

    /// <summary>No reply at all, while the frames run on.</summary>
    public Reply Never() => Held(new TaskCompletionSource().Task, Text(""));

    /// <summary>Answers a method and path, or with "*" at its end all paths that begin so. Later routes win; the rest get 404.</summary>
    public void On(string method, string path, Func<TestRequest, Reply> answer) => m_Routes.Push((method, path, answer));

    /// <inheritdoc cref="On(string, string, Func{TestRequest, Reply})"/>
    public void On(string method, string path, Reply reply) => On(method, path, (TestRequest _) => reply);

    public void Dispose()
    {
        m_Host.FrameComing -= AwaitCalls;
        Task.Run(async () =>
        {
            await m_Server.StopAsync(new CancellationToken(canceled: true));
            await m_Server.DisposeAsync();
        }).Wait();
    }

    private static async Task SendHalf(HttpContext context, byte[] bytes)
    {
        context.Response.ContentLength = bytes.Length;
        await context.Response.Body.WriteAsync(bytes.AsMemory(0, bytes.Length / 2));
    }

    private async Task Hold(Task until, HttpContext context)
    {
        m_Held[context] = until;
        try
        {
            await until.WaitAsync(context.RequestAborted);
        }
        finally
        {
            m_Held.TryRemove(context, out _);
        }
    }

    private void AwaitCalls()
    {
        if (!m_Held.IsEmpty) Interlocked.Exchange(ref m_NextFrame, new(TaskCreationOptions.RunContinuationsAsynchronously)).SetResult();

        var start = Stopwatch.GetTimestamp();
        while (WebCall.InFlightCount is > 0 and var calls && calls > m_Held.Values.Count(until => !until.IsCompleted))
        {
            if (Stopwatch.GetElapsedTime(start) > s_Patience) throw new TimeoutException("A call neither ends nor is held.");
            Thread.Sleep(1);
        }
    }

    private async Task Serve(HttpContext context)
    {
        var (asked, body) = (context.Request, new MemoryStream());
        await asked.Body.CopyToAsync(body);
        var headers = asked.Headers.ToDictionary(pair => pair.Key, pair => $"{pair.Value}", StringComparer.OrdinalIgnoreCase);
        var request = new TestRequest(asked.Method, asked.Path.Value ?? "", asked.QueryString.Value ?? "", headers, body.ToArray());
        m_Requests.Enqueue(request);

        var route = m_Routes.FirstOrDefault(route => route.Method == request.Method
            && (route.Path.EndsWith('*') ? request.Path.StartsWith(route.Path[..^1]) : request.Path == route.Path));
        await (route.Answer?.Invoke(request) ?? Text("", 404))(context);
    }
}

/// <summary>A request as the <see cref="TestService"/> got it; the query is as it came, with its question mark.</summary>
public sealed record TestRequest(string Method, string Path, string Query, IReadOnlyDictionary<string, string> Headers, byte[] Body)
{
    public string Text => Encoding.UTF8.GetString(Body);
}
