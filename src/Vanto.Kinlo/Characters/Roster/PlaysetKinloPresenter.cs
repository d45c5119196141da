using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace VantoKinlo.Playset;

/// <summary>Brings characters into the scene one after another, side by side about the middle of the view. It does so once.</summary>
public sealed class PlaysetKinloPresenter : Component
{
    [Authored] internal Socket? m_PresentingSocket;
    [Authored] internal Socket? m_HoldingSocket;
    [Authored] internal float m_HoldDuration;
    [Authored] internal float m_StaggerDuration;
    [Authored] internal float m_SpacingDistance;
    [Authored] internal float m_HoldHeight;

    /// <summary>Raised for each character that has just been handed to the presenting socket.</summary>
    public event Action<PlaysetKinloPresenter, ISocketable>? DidPresent;

    /// <summary>Where they appear.</summary>
    public Socket? PresentingSocket => m_PresentingSocket.OrNull();

    /// <summary>Where they wait, unseen.</summary>
    public Socket? HoldingSocket => m_HoldingSocket.OrNull();

    /// <summary>The seconds before the first appears.</summary>
    public float HoldDuration => m_HoldDuration;

    /// <summary>The seconds after each.</summary>
    public float StaggerDuration => m_StaggerDuration;

    /// <summary>How far apart they appear.</summary>
    public float SpacingDistance => m_SpacingDistance;

    /// <summary>The presentation, also after it has ended.</summary>
    public Routine? Presentation { get; private set; }

    /// <summary>Presents the members at some indexes, and then calls back; if it cannot present, it never does.</summary>
    public void Present(PlaysetKinloRoster? roster, IReadOnlyCollection<int>? selection, Action? completion)
    {
        if (Presentation is not null || selection is null || !roster.IsAlive()) return;
        if (HoldingSocket is { } holding && PresentingSocket is { } presenting)
            Presentation = StartRoutine(PresentInTurn(roster, selection, holding, presenting, completion));
    }

    private IEnumerator PresentInTurn(
        PlaysetKinloRoster roster, IReadOnlyCollection<int> selection, Socket holding, Socket presenting, Action? completion)
    {
        foreach (var (place, index) in selection.Index())
        {
            if (roster.GetPiece(roster.GetMemberSKUAt(index)) is not { } piece) continue;
            holding.Attach(piece);
            var x = m_SpacingDistance * (place - (selection.Count - 1) / 2f);
            piece.Moveable?.Position = new(FindRoom(roster, piece, x, sparesToys: selection.Count == 1), m_HoldHeight);
        }
        holding.Object.SetActive(false);
        yield return Wait.Seconds(m_HoldDuration);

        foreach (var member in holding.GetContents())
        {
            presenting.Attach(member);
            DidPresent?.Invoke(this, member);
            yield return Wait.Seconds(m_StaggerDuration);
        }
        completion?.Invoke();
    }

    // Towards the middle first, where the school does not end.
    internal float FindRoomBeside(PlaysetKinloRoster roster, IPiece piece) =>
        piece.Moveable?.Position.X is { } x ? FindRoom(roster, piece, x - MathF.CopySign(m_SpacingDistance, x)) : 0f;

    // Friends are often made one after another while the view stays where it is, and the last would hide all the others.
    // One who comes alone also hides as few toys as it can. A wheelchair does not look so far, or it could land out of sight.
    private float FindRoom(PlaysetKinloRoster roster, IPiece newcomer, float wanted, bool sparesToys = false)
    {
        var others = Transform.Root.Object.GetAllInChildren<IPiece>()
            .Where(other => other != newcomer && other.Socketable?.Socket is not null)
            .ToLookup(other => roster.IsMemberSKU(other.SKU) || roster.Pieces.Values.Contains(other), other => other.Moveable?.Position.X);
        var (taken, toys) = (others[true].OfType<float>().ToList(), others[false].OfType<float>().ToList());
        return Enumerable.Range(0, roster.Size)
            .Select(step => wanted + m_SpacingDistance * (step % 2 == 0 ? -step / 2 : (step + 1) / 2))
            .OrderByDescending(x => taken.Select(other => MathF.Min(MathF.Abs(x - other), m_SpacingDistance / 2f)).DefaultIfEmpty().Min())
            .ThenBy(x => !sparesToys ? 0 : toys.Count(toy => MathF.Abs(x - toy) < m_SpacingDistance / 4f))
            .First();
    }
}
