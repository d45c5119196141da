using Clipper2Lib;

namespace VantoPolygon;

/// <summary>The filled stretch between two neighbouring edges of the sweep.</summary>
internal sealed class SweepRegion(MonotonePiece piece)
{
    private MonotonePiece m_Piece = piece;

    // After two regions have flowed together, the right one's piece waits for the next corner to be joined to.
    private MonotonePiece? m_Merged;

    /// <summary>Takes in the next corner of the left edge.</summary>
    public void AddOnLeft(Point64 corner)
    {
        if (m_Merged is not null)
        {
            m_Piece.CloseAt(corner);
            (m_Piece, m_Merged) = (m_Merged, null);
        }

        m_Piece.Add(corner, onLeft: true);
    }

    /// <summary>Takes in the next corner of the right edge.</summary>
    public void AddOnRight(Point64 corner)
    {
        m_Merged?.CloseAt(corner);
        m_Merged = null;
        m_Piece.Add(corner, onLeft: false);
    }

    /// <summary>Ends the region where its two edges meet.</summary>
    public void CloseAt(Point64 corner)
    {
        m_Piece.CloseAt(corner);
        m_Merged?.CloseAt(corner);
    }

    /// <summary>Flows together with the region on the right, at the corner that both took in last.</summary>
    public void MergeWith(SweepRegion right) => m_Merged = right.m_Piece;

    /// <summary>Parts around a corner in the middle, stays the left half and returns the right one.</summary>
    public SweepRegion SplitAt(Point64 corner)
    {
        var right = m_Merged ?? m_Piece.Branch();
        if (m_Merged is null && m_Piece.EndsOnLeft) (m_Piece, right) = (right, m_Piece);

        m_Merged = null;
        m_Piece.Add(corner, onLeft: false);
        right.Add(corner, onLeft: true);
        return new(right);
    }
}
