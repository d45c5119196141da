using System.IO;
using System.Net;
using System.Net.Sockets;
using System.Text;
using System.Threading.Tasks;

namespace Tests.Web;

/// <summary>Listens on this machine for one request and answers it with exactly the text it is given, however broken.</summary>
internal sealed class LocalServer : IDisposable
{
    private readonly TcpListener m_Listener = new(IPAddress.Loopback, 0);
    private readonly TaskCompletionSource<string> m_Request = new();

    /// <param name="answer">What is sent once the request is there.</param>
    /// <param name="staysOnLine">Whether it then waits for the client to hang up.</param>
    public LocalServer(string answer, bool staysOnLine = false) : this(Encoding.UTF8.GetBytes(answer), staysOnLine) { }

    public LocalServer(byte[] answer, bool staysOnLine = false)
    {
        m_Listener.Start();
        Address = $"http://{m_Listener.LocalEndpoint}/toys?key=secret";
        Served = Task.Run(() => Serve(answer, staysOnLine));
    }

    public string Address { get; }

    /// <summary>The request as it came, head and body.</summary>
    public Task<string> Request => m_Request.Task;

    /// <summary>Ends when the connection does.</summary>
    public Task Served { get; }

    public static string Answer(string status, string body = "", string headers = "") =>
        $"HTTP/1.1 {status}\r\n{headers}Connection: close\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\n\r\n{body}";

    public void Dispose() => m_Listener.Dispose();

    private async Task Serve(byte[] answer, bool staysOnLine)
    {
        using var client = await m_Listener.AcceptTcpClientAsync();
        using var reader = new StreamReader(client.GetStream(), Encoding.Latin1);
        var (head, body) = ("", Array.Empty<char>());
        while (await reader.ReadLineAsync() is [_, ..] line)
        {
            head += line + '\n';
            if (line.Split(": ") is ["Content-Length", var length]) body = new char[int.Parse(length)];
        }

        if (body.Length > 0) await reader.ReadBlockAsync(body);
        m_Request.SetResult($"{head}\n{new string(body)}");
        await reader.BaseStream.WriteAsync(answer);
        if (staysOnLine) await Task.WhenAny(reader.ReadToEndAsync());
    }
}
