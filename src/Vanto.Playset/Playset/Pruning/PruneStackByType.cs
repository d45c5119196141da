namespace VantoPlayset.Sockets;

/// <summary>Throws off a stack the pieces that carry a type of component, or those that lack it.</summary>
public sealed class PruneStackByType : StackPruner
{
    [Authored] internal Component? m_PieceType;
    [Authored] internal Modes m_Mode;

    /// <summary>Which pieces go.</summary>
    public enum Modes
    {
        /// <summary>Those that carry the type.</summary>
        PrunePieceType,

        /// <summary>Those that lack it.</summary>
        RequirePieceType,
    }

    /// <summary>The type, which the author names by any component of it; without one nothing is thrown off.</summary>
    public Type? PieceType => field ??= m_PieceType?.GetType();

    protected override void OnDidAttach(Socket socket, ISocketable piece)
    {
        if (PieceType is not { } type || !socket.Contains(piece)) return;
        for (var next = piece; next is not null; next = Above(next))
        {
            if (Carries(next, type) == (m_Mode == Modes.PrunePieceType) && TryThrowOff(next)) return;
        }
    }

    private static bool Carries(ISocketable piece, Type type)
    {
        if (piece.Socketable is not { } root) return false;
        foreach (var component in root.Object.Components)
        {
            if (type.IsInstanceOfType(component)) return true;
        }

        return false;
    }
}
