using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Tests;

/// <summary>A test that plays in a <see cref="ToyBox"/> with scripted fingers.</summary>
public abstract class ToyBoxTest : GameTest
{
    /// <summary>The height of a toy that stands on the floor.</summary>
    protected const float Standing = ToyBox.FloorY + 0.5f;

    // Not an initialiser: that would run before the host exists.
    protected ToyBoxTest() => Box = new();

    private protected ToyBox Box { get; }

    protected static Socket? SocketOf(Piece toy) => toy.Socketable!.Socket;

    protected static void AssertAt(float x, float y, Piece toy) =>
        Assert.True(Vector2.Distance(new(x, y), toy.Transform.XY) < 0.01f, $"The toy is at {toy.Transform.XY}, not at <{x}, {y}>.");

    protected ScriptedPointer Press(float x, float y) => Host.Press(Box.Pixel(x, y)).Hold(1);

    protected ScriptedPointer Press(Piece toy) => Host.Press(Box.Pixel(toy)).Hold(1);

    /// <summary>Drags a toy to a place, and lets it come to rest in the hand.</summary>
    protected ScriptedPointer Carry(Piece toy, float x, float y) => Press(toy).DragTo(Box.Pixel(x, y), 10).Hold(25);

    protected void LetGo(ScriptedPointer finger)
    {
        finger.Release();
        Host.Step();
    }
}
