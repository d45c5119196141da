using Nestwick.Studio;
using VantoPlayset.Core;
using VantoPlayset.Flooring;
using VantoPlayset.Panning;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;
using VantoPlayset.Stagings;

namespace Tests.School;

/// <summary>Fills the running school with pieces and keeps twenty of them moving. The benchmarks compile this file too.</summary>
/// <remarks>Five fingers stir one each, a character among them. Fifteen are juggled.</remarks>
internal sealed class BusySchool
{
    private readonly HeadlessHost m_Host;
    private readonly List<ScriptedPointer> m_Fingers = [];
    private readonly List<IPiece> m_Juggled = [];
    private readonly Socket m_Air = World.FindFirst<DroppedPieceDriver>()!.Socket!;
    private readonly Socket m_Floor = World.FindFirst<FloorSegment>()!.Socket!;
    private readonly Moveable m_Content = World.FindFirst<PanController>()!.Moveable!;
    private int m_Frame;

    public BusySchool(HeadlessHost host, int pieces)
    {
        m_Host = host;
        var (manager, stagings) = (PieceManager.Instance!, World.FindFirst<StagingController>()!);
        stagings.CancelPan();
        stagings.ParallaxProjector!.ParallaxPosition = default;
        host.Step();

        var kinds = PieceKinds.All.Where(kind => !kind.IsCast).Select(kind => kind.Key).ToList();
        while (manager.ActivePieces.Count < pieces && kinds.FindAll(PieceUtil.IsInStock) is [_, ..] inStock)
        {
            var (count, isJuggled) = (manager.ActivePieces.Count, m_Juggled.Count < 15);
            var piece = manager.GetPiece(inStock[count % inStock.Count])!;
            piece.Moveable!.Position = new(isJuggled ? m_Juggled.Count - 7f : count * 0.618f % 110f + 10f, 2f);
            PieceAttacherUtil.AttachPiece(m_Floor, piece);
            if (isJuggled) m_Juggled.Add(piece);
        }

        var held = manager.ActivePieces.OfType<Piece>().Where(piece => piece.Socketable!.Socket == m_Floor && !m_Juggled.Contains(piece))
            .OrderBy(piece => piece.IsTrashable).Take(5);
        foreach (var piece in held.ToList())
        {
            m_Air.Attach(piece);
            piece.Transform.XY = new(0f, 5f);
            m_Fingers.Add(host.Press(Camera.Main!.SceneToScreen(piece.Transform.Position).AsVector2()).Hold(1));
            m_Fingers[^1].DragTo(new(640f, 640f), 1).Hold(1);
        }
    }

    /// <summary>Plays one frame in which the view swings to and fro, which makes every piece sway.</summary>
    public void PlayAndPan()
    {
        m_Content.Velocity = new(-0.02f * MathF.Sin(m_Frame * 0.1f), 0f);
        Play();
    }

    /// <summary>Plays one frame.</summary>
    /// <param name="letsThemLand">Whether the juggled pieces land, with their sounds, before they are thrown up again.</param>
    public void Play(bool letsThemLand = false)
    {
        m_Frame++;
        for (var i = 0; i < m_Fingers.Count; i++)
            m_Fingers[i].MoveTo(new(640f + 200f * MathF.Sin(m_Frame * 0.1f + i), 450f + 100f * MathF.Cos(m_Frame * 0.13f + i)));

        for (var i = 0; i < m_Juggled.Count; i++)
        {
            var piece = m_Juggled[i];
            var hasLanded = piece.Socketable!.Socket == m_Floor;
            if (!hasLanded && (letsThemLand || piece.Moveable!.Position.Y > 3f)) continue;

            piece.Floorable!.ClearFloor();
            piece.Moveable!.Velocity = new(0f, 0.25f + 0.01f * i);
            m_Air.Attach(piece);
        }

        m_Host.Step();
    }
}
