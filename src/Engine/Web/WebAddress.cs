namespace Engine;

/// <summary>The one test of what counts as an address on the web.</summary>
internal static class WebAddress
{
    /// <summary>The address if it is a whole http or https one, else null.</summary>
    public static Uri? Parse(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https" ? uri : null;
}
