namespace VantoPlayset.Sockets;

/// <summary>Where packed pieces go, and come back from.</summary>
public interface IStackedPieceStorage
{
    /// <summary>Takes a piece in.</summary>
    void Push(ISocketable? piece);

    /// <summary>Gives a piece out, if there is one; the caller has to find it a socket.</summary>
    ISocketable? Pop();
}
