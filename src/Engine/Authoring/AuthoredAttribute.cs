namespace Engine;

/// <summary>Marks a field that content files store and clones copy; every other field starts fresh.</summary>
/// <remarks>
/// The field may hold a number, flag, enum, text or plain struct (vector, colour, rectangle); a reference to a
/// <see cref="Node"/>, also through an interface; a record with authored fields of its own; or an array or list of these.
/// </remarks>
/// <param name="formerName">The name under which older content files hold the field.</param>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AuthoredAttribute(string? formerName = null) : Attribute
{
    /// <summary>The name under which older content files hold the field.</summary>
    public string? FormerName => formerName;
}
