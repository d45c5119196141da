using VantoPlayset.Sockets;

namespace Nestwick.Studio;

/// <summary>A piece as the <see cref="PieceWorkshop"/> made it.</summary>
/// <param name="Sketch">The tree. Its origin is halfway up the drawing, where a piece that is flung about comes to hang.</param>
/// <param name="Foot">The middle of the sole, measured from the origin.</param>
/// <param name="Top">The socket on its top or head, if it carries anything.</param>
/// <param name="LeftHand">A character's hand on the left of the screen.</param>
/// <param name="RightHand">A character's hand on the right of the screen.</param>
public sealed record PieceTemplate(Sketch Sketch, Vector2 Foot, Socket? Top, Socket? LeftHand = null, Socket? RightHand = null);
