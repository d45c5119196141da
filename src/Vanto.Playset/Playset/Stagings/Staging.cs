namespace VantoPlayset.Stagings;

/// <summary>An arrangement of pieces, and the place of the view that shows it.</summary>
public sealed class Staging : Component
{
    [Authored] internal float m_ProjectorPosition;

    private PieceAttacher? m_Attacher;
    private List<StagedPieceFaceReactor>? m_Reactors;

    /// <summary>Where the view comes to rest, in parallax space.</summary>
    public Vector2 ProjectorPosition => new(m_ProjectorPosition, 0f);

    /// <summary>Who sets up the pieces.</summary>
    public PieceAttacher? Attacher => this.CachedInChildren(ref m_Attacher);

    /// <summary>The cues of the characters, gathered once.</summary>
    public IReadOnlyList<StagedPieceFaceReactor> Reactors => m_Reactors ??= Object.GetAllInChildren<StagedPieceFaceReactor>();

    /// <summary>Sets up the pieces.</summary>
    public void AttachPieces() => Attacher?.AttachMappedPieces();

    /// <summary>Cues the characters.</summary>
    public void StartReactors()
    {
        foreach (var reactor in Reactors) reactor.StartReactor();
    }
}
