using System.IO;
using System.Net.Http;
using System.Net.Http.Headers;

namespace Engine;

/// <summary>What a <see cref="WebCall"/> sends: bytes, a file as it is read, or a form.</summary>
public sealed class WebBody
{
    private readonly Func<HttpContent> m_Open;

    private WebBody(Func<HttpContent> open) => m_Open = open;

    /// <summary>Bytes are a body as they are.</summary>
    public static implicit operator WebBody?(byte[]? bytes) => bytes is null ? null : new(() => new ByteArrayContent(bytes));

    /// <summary>A file, which is open from the sending of the call until its end or disposal.</summary>
    public static WebBody FromFile(string path) =>
        new(() => new StreamContent(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete)));

    /// <summary>A multipart form with its sections in the given order. It brings its own "Content-Type".</summary>
    public static WebBody FromForm(params IEnumerable<FormSection> sections)
    {
        FormSection[] kept = [.. sections];
        return new(() =>
        {
            var form = new MultipartFormDataContent();
            foreach (var section in kept)
            {
                var part = new ByteArrayContent(section.Bytes);
                var file = section.FileName is null ? "" : $"; filename={Quoted(section.FileName)}";
                part.Headers.TryAddWithoutValidation("Content-Disposition", $"form-data; name={Quoted(section.Name)}{file}");
                if (section.MediaType is not null) part.Headers.ContentType = MediaTypeHeaderValue.Parse(section.MediaType);
                form.Add(part);
            }

            return form;
        });
    }

    internal HttpContent Open() => m_Open();

    /// <summary>As browsers do it: the framework would leave plain names bare, which some servers do not read.</summary>
    private static string Quoted(string name) => $"\"{name.Replace("\"", "%22").Replace("\r", "%0D").Replace("\n", "%0A")}\"";
}
