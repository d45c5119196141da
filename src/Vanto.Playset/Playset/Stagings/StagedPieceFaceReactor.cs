using VantoPlayset.Pieces;

namespace VantoPlayset.Stagings;

/// <summary>Stands beside a mapping, and has that mapping's character make a face a while after its staging is presented.</summary>
public sealed class StagedPieceFaceReactor : Component
{
    [Authored] internal float m_Delay;

    private PieceAttacher? m_Attacher;
    private PieceSocketMapping? m_Mapping;

    /// <summary>The character, once it has been set up.</summary>
    public IPiece? Piece { get => field.OrNull(); private set; }

    /// <summary>Begins the wait.</summary>
    [SceneCallable]
    public void StartReactor() => StartRoutine(TriggerReactionAsync());

    /// <summary>Remembers a piece if it was set up for this reactor's mapping.</summary>
    public void OnAttach(PieceSocketMapping mapping, IPiece piece)
    {
        if (mapping == this.Cached(ref m_Mapping)) Piece = piece;
    }

    /// <summary>A routine that waits, and then asks the character and all that it carried at the start for a face.</summary>
    public IEnumerator TriggerReactionAsync()
    {
        if (Piece?.Socketable?.Object.GetAllInChildren<IFaceReactionTrigger>() is not [_, ..] triggers) yield break;
        yield return Wait.Seconds(m_Delay);
        foreach (var trigger in triggers) trigger.OrNull()?.TriggerFaceReaction();
    }

    protected override void OnEnabled() => this.CachedInParents(ref m_Attacher)?.OnDidAttach += OnAttach;

    protected override void OnDisabled() => m_Attacher?.OnDidAttach -= OnAttach;
}
