using VantoPlayset.Core;
using VantoPlayset.Pieces;

namespace VantoPlayset.Sockets;

/// <summary>Tells whether a thrown piece has left the view. Despite its name it discards none: no toy is ever lost.</summary>
public sealed class TossedPieceDiscarder : Component
{
    [Authored] internal Camera? m_Camera;
    [Authored] internal float m_ScreenRectPadding;

    private Rect m_ScreenRect;

    /// <summary>The camera whose view counts: the authored one, or the main one.</summary>
    public Camera? Camera => m_Camera.OrNull() ?? (m_Camera = Camera.Main);

    /// <summary>The padded view in the scene, measured once.</summary>
    public Rect ScreenRect =>
        m_ScreenRect.Size.IsNearZero() && Camera is { } camera ? m_ScreenRect = CalculateScreenRect(camera) : m_ScreenRect;

    /// <summary>Whether a piece is to be taken out of play, which none ever is.</summary>
    public bool ShouldDiscardPiece(IPiece piece) => false;

    /// <summary>Leaves the piece in play, whoever asks for it to be taken out.</summary>
    public void DiscardPiece(IPiece piece) { }

    /// <summary>Tells the driver whether a piece has been taken out of play.</summary>
    public bool ApplyDiscarder(IPiece piece) => ShouldDiscardPiece(piece);

    /// <summary>The padded view of a camera.</summary>
    public Rect CalculateScreenRect(Camera camera)
    {
        var padding = new Vector2(m_ScreenRectPadding);
        return Rect.FromMinMax(camera.ViewportToScene(Vector2.Zero).XY() - padding, camera.ViewportToScene(Vector2.One).XY() + padding);
    }

    /// <summary>Whether a piece is out of view on any side.</summary>
    public bool IsOffscreen(IPiece piece) => IsOffscreenSide(piece) || IsOffscreenTop(piece) || IsOffscreenBottom(piece);

    /// <summary>Whether a piece is left or right of the view.</summary>
    public bool IsOffscreenSide(IPiece piece) => piece.Moveable?.Position.X is { } x && (x < ScreenRect.X || x > ScreenRect.XMax);

    /// <summary>Whether even the foot of a piece is above the view.</summary>
    public bool IsOffscreenTop(IPiece piece) => piece.Alignable?.GetAnchor<FootAnchor>()?.Position.Y > ScreenRect.YMax;

    /// <summary>Whether a piece is below the view.</summary>
    public bool IsOffscreenBottom(IPiece piece) => piece.Moveable?.Position.Y < ScreenRect.Y;
}
