namespace Engine;

/// <summary>The steps of destruction, in order.</summary>
internal enum Life : byte
{
    Alive,

    /// <summary>Destruction was asked for; the node works on until the next flush.</summary>
    Doomed,

    /// <summary>Its last callbacks are running: hidden from downward searches, still there for upward ones.</summary>
    Dying,

    Dead,
}
