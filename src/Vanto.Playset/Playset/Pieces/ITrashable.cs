using VantoPlayset.Sockets;

namespace VantoPlayset.Trashing;

/// <summary>Something that may be thrown away.</summary>
public interface ITrashable : ISocketable
{
    /// <summary>Whether bins may take it.</summary>
    bool IsTrashable { get; }
}
