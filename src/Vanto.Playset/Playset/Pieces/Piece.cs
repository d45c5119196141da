/*
 * Gathers what other code asks of a piece into one component: its kind, its mass, its food and
 * trash settings, and the components behind its roles. Plain settings come straight from authored
 * fields, while most roles are looked up on reading and kept in a field passed by reference. Any
 * role can be null, so callers such as PieceUtil test before use.
 */
using VantoPlayset.Core;
using VantoPlayset.Flooring;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;
using VantoPlayset.Utils.PropertyAttributes;

namespace VantoPlayset.Pieces;

/// <summary>Names a piece's kind and hands out the components that play its roles, wherever they stand on it.</summary>
public sealed class Piece : Component, IPiece
{
    /// <summary>
    /// Matched as text against PieceSKU.KeyOf, so renaming or moving a kind's class changes its
    /// key.
    /// </summary>
    [Authored, Subclass(typeof(PieceSKU))] internal string? m_SKU;
    [Authored] internal Alignable? m_Alignable;
    [Authored] internal Floorable? m_Floorable;
    [Authored] internal Grabbable? m_Grabbable;
    [Authored] internal float m_Mass;
    [Authored] internal Socket? m_Socket;
    [Authored] internal SpotMessageRouter? m_SpotMessageRouter;
    [Authored] internal bool m_IsEdible;
    [Authored] internal Rgba[]? m_EdibleColors;
    [Authored] internal bool m_IsTrashable;

    private Moveable? m_Moveable;
    private Socketable? m_Socketable;

    public string SKU
    {
        get => m_SKU ?? "";
        set => m_SKU = value;
    }

    public Grabbable? Grabbable => this.CachedInChildren(ref m_Grabbable);

    public Moveable? Moveable => this.Cached(ref m_Moveable);

    public bool IsEdible
    {
        get => m_IsEdible;
        set => m_IsEdible = value;
    }

    public Rgba[] EdibleColors
    {
        get => m_EdibleColors ?? [];
        set => m_EdibleColors = value;
    }

    public Socketable? Socketable => this.Cached(ref m_Socketable);

    public float Mass => m_Mass;

    public Floorable? Floorable => this.CachedInChildren(ref m_Floorable);

    public Alignable? Alignable => this.CachedInChildren(ref m_Alignable);

    /// <summary>
    /// The socket that holds the next piece up; the one this piece sits in is Socketable.Socket.
    /// </summary>
    public Socket? Socket => this.CachedInChildren(ref m_Socket);

    /// <summary>
    /// Not searched for, so it must be assigned.
    /// </summary>
    public SpotMessageRouter? SpotMessageRouter => m_SpotMessageRouter.OrNull();

    public bool IsTrashable => m_IsTrashable;
}
