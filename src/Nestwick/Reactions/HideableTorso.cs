using VantoPlayset.Sockets;

namespace Nestwick.Pieces;

/// <summary>The drawings of a piece that a bed hides. It is switched on while they are hidden: so a character knows that it is in bed.</summary>
public sealed class HideableTorso : Component
{
    [Authored] internal Transform?[]? m_TorsoVisualsRoots;
    private ISocketable? m_Piece;
    private List<MeshRenderer>? m_Renderers;

    /// <summary>The piece whose torso this is.</summary>
    public ISocketable? Piece => this.CachedInParents(ref m_Piece);

    /// <summary>Where the drawings hang; unless set, at and below this object.</summary>
    public Transform?[] TorsoVisualsRoots
    {
        get => m_TorsoVisualsRoots is [_, ..] ? m_TorsoVisualsRoots : m_TorsoVisualsRoots = [Transform];
        set
        {
            if (value != m_TorsoVisualsRoots) (m_TorsoVisualsRoots, m_Renderers) = (value, null);
        }
    }

    private List<MeshRenderer> Renderers =>
        m_Renderers ??= [.. TorsoVisualsRoots.SelectMany(root => root.OrNull()?.Object.GetAllInChildren<MeshRenderer>() ?? [])];

    /// <summary>The first torso at or below a piece, or null if that belongs to something it carries.</summary>
    public static HideableTorso? FindInstance(ISocketable? piece) =>
        (piece as Component).OrNull()?.GetInChildren<HideableTorso>() is { } torso && torso.Piece == piece ? torso : null;

    /// <summary>Switches the drawings off.</summary>
    public void Hide() => SetShown(false);

    /// <summary>Switches the drawings on.</summary>
    public void Show() => SetShown(true);

    private void SetShown(bool isShown)
    {
        Enabled = !isShown;
        foreach (var renderer in Renderers) renderer.OrNull()?.Enabled = isShown;
    }
}
