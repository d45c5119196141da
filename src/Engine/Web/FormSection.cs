using System.Text;

namespace Engine;

/// <summary>One field of a multipart form: a text, or a file with its name and media type.</summary>
public sealed record FormSection(string Name, byte[] Bytes, string? FileName = null, string? MediaType = null)
{
    /// <summary>A plain text in UTF-8.</summary>
    public FormSection(string name, string text) : this(name, Encoding.UTF8.GetBytes(text)) { }
}
