using VantoPlayset.Sockets;
using VantoPlayset.Spots;
using VantoSignalFlow;

namespace Nestwick.Studio;

/// <summary>Lets the piece in a place grow out of a store, or shrink away into one.</summary>
internal static class Packers
{
    /// <summary>Makes what fills an empty socket from a store, and lets the newcomer grow. It may hang anywhere in the fixture.</summary>
    /// <param name="socket">The socket, inside an object that stands still: see <see cref="Places.Stand"/>.</param>
    /// <param name="store">An <see cref="IStackedPieceStorage"/>.</param>
    /// <param name="frames">How long the growing takes.</param>
    /// <param name="sprouted">Signals when a piece has begun to grow.</param>
    /// <param name="onlyWhile">A flag without which nothing comes and nothing grows.</param>
    public static Sketch Growing(Socket socket, Component store, int frames, out AttachStoredItem sprouted, Component? onlyWhile = null)
    {
        var growing = Stepped("Growing", socket, out var frame, out var stack)
            .With(out EmptySocketCondition isEmpty, it => it.m_Socket = socket)
            .With(out AndOperator isWanted, it => it.m_Operands = [isEmpty, onlyWhile])
            .With(out sprouted, it =>
            {
                (it.m_SignalProvider, it.m_AttachingCondition) = (frame, isWanted);
                (it.m_Stack, it.m_Storage) = (stack, store);
            });
        return Shown(growing, frame, stack, -frames, onlyWhile);
    }

    /// <summary>Makes what lets trash in a socket shrink away into a store. What stood on it comes down, and is next.</summary>
    /// <param name="socket">The socket, inside an object that stands still.</param>
    /// <param name="store">An <see cref="IStackedPieceStorage"/>.</param>
    /// <param name="frames">How long the shrinking takes.</param>
    public static Sketch Shrinking(Socket socket, Component store, int frames)
    {
        var shrinking = Stepped("Shrinking", socket, out var frame, out var stack)
            .With(out TrashableContentCondition isTrash, it => it.m_Socket = socket)
            .With<StorePackedItem>(it => (it.m_Stack, it.m_Storage) = (stack, store));
        return Shown(shrinking, frame, stack, frames, isTrash);
    }

    private static Sketch Stepped(string name, Socket socket, out SignalingSpotDriver frame, out PackableStack stack) =>
        Thing(name).With(out frame).With(out stack, it => it.m_Socket = socket);

    // The scaler comes before the mover, which measures the scaled piece: the other way round it dips for a frame.
    private static Sketch Shown(Sketch sketch, Component frame, PackableStack stack, int frames, Component? condition) => sketch
        .With(out StackPacker packer, it =>
        {
            (it.m_SignalProvider, it.m_Stack) = (frame, stack);
            (it.m_PackingDurationInFrames, it.m_IsUnpacker) = (Math.Abs(frames), frames < 0);
            it.m_PackingCondition = condition;
        })
        .With(out SerializedAnimationCurve size, it => it.m_Curve = KeyCurve.Ease(0f, 1f, 1f, 0f))
        .With(out SerializedAnimationCurve depth, it => it.m_Curve = KeyCurve.Ease(0f, 0f, 1f, 1f))
        .With(out PackableStackScaler scaler, it =>
        {
            it.m_SignalProvider = packer;
            it.m_PackableStack = stack;
            it.m_MotionCurve = size;
        })
        .With<PackableStackMover>(it =>
        {
            it.m_SignalProvider = scaler;
            it.m_PackableStack = stack;
            it.m_MotionCurve = depth;
        });
}
