namespace VantoPlayset.Sockets;

/// <summary>Stands at or below a socket, and may forbid pruners to throw off what that holds.</summary>
public interface IPrunePreventer
{
    /// <summary>Whether the pieces in a socket of a stack may be thrown off.</summary>
    bool CanDetachContents(Socket? socket, Socket? stackBase);
}
