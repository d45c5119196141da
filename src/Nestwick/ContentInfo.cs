namespace Nestwick;

/// <summary>Describes the school, this app's one content. Its class is the key to the content's folder in the submodule map.</summary>
public sealed class ContentInfo : VantoApp.Content.ContentInfo;
