/*
 * Puts the heaviest load on a running school and then plays it frame by frame. The constructor
 * stops any pan, presses the cloud, octopus, train and swing, notes where the view stands and
 * lastly brings out all remaining pieces. Each call of Play then moves the three stirring fingers,
 * steers the view and steps the host once. The school must be running before construction, because
 * the controllers are looked up in the world there.
 */
using Nestwick.Studio;
using VantoCore.Depth;
using VantoPlayset.Core;
using VantoPlayset.Flooring;
using VantoPlayset.Panning;
using VantoPlayset.Pieces;
using VantoPlayset.Stagings;

namespace Tests.School;

/// <summary>The most that can go on: every piece is out, it rains, the octopus sprays, and train, swing and view go to and fro.</summary>
/// <remarks>The benchmarks compile this file too.</remarks>
internal sealed class BusiestSchool
{
    private readonly HeadlessHost m_Host;
    private readonly StagingController m_Stagings = World.FindFirst<StagingController>()!;
    /// <summary>
    /// Each finger is kept with the point that it swings about. The train's is moved to x = 900,
    /// while the other two swing about the place where they were left.
    /// </summary>
    private readonly (ScriptedPointer Finger, Vector2 Middle)[] m_Stirred;
    private readonly float m_View;
    private int m_Frame;

    public BusiestSchool(HeadlessHost host)
    {
        m_Host = host;
        m_Stagings.CancelPan();
        Press("CloudRain", 0f, -120f);
        var octopus = Press("SprinklerOctopus", 0f, 0f).DragTo(new(900f, 500f), 5).Hold(1);
        var train = Press("Train", -140f, -55f);

        // The finger would get the rider, and pluck him off.
        PieceUtil.Stash(PieceManager.Instance!.ActivePieces.Single(piece => piece.SKU == PieceKinds.Get("Bingle").Key));
        var swing = Press("RopeSwing", 174f, -70f);
        m_Stirred = [(octopus, octopus.Position), (swing, swing.Position), (train, train.Position with { X = 900f })];
        m_View = m_Stagings.ParallaxProjector!.ParallaxPosition.X;
        EmptyTheSupplies();
    }

    /// <summary>Plays one frame.</summary>
    public void Play()
    {
        m_Frame++;
        foreach (var (finger, middle) in m_Stirred) finger.MoveTo(middle + new Vector2(150f * MathF.Sin(m_Frame * 0.05f), 0f));
        var view = m_Stagings.ParallaxProjector!.ParallaxPosition.X;
        // The view should follow a sine of two units about m_View, and the content is pushed by a
        // tenth of the remaining error. At the crest, with the view still at m_View, that is 0.1 ×
        // (0 - 2) = -0.2. Measuring the error each frame keeps the view from drifting away.
        m_Stagings.PanController!.Moveable!.Velocity = new(0.1f * (view - m_View - 2f * MathF.Sin(m_Frame * 0.03f)), 0f);
        m_Host.Step();
    }

    private ScriptedPointer Press(string name, float x, float y)
    {
        // The offsets are pixels from the layer's own place, 72 to a unit, with y pointing down:
        // -120 lies 1.67 units above it. The view moves there first, and the step lets the layers
        // follow before the point is turned into a screen position.
        var place = m_Stagings.Transform.Root.Object.GetAllInChildren<Layer>().First(layer => layer.Object.Name == name).Transform;
        m_Stagings.ParallaxProjector!.ParallaxPosition += new Vector2(place.XY.X, 0f);
        m_Host.Step();
        return m_Host.Press(Camera.Main!.SceneToScreen((place.XY + new Vector2(x, -y) / 72f).WithZ(0f)).AsVector2()).Hold(1);
    }

    private void EmptyTheSupplies()
    {
        var (manager, floor) = (PieceManager.Instance!, World.FindFirst<FloorSegment>()!.Socket!);
        var length = World.FindFirst<PanBounds>()!.m_MarginRight;
        foreach (var kind in PieceKinds.All)
        {
            while (manager.GetPiece(kind.Key) is { Moveable: Moveable body } piece)
            {
                // Multiples of 0.618, taken modulo 1, scatter the pieces along the floor: a count
                // of 1 gives 0.618 of its length, 2 gives 0.236. Subtracting m_View allows for the
                // scrolled view.
                body.Position = new(manager.ActivePieces.Count * 0.618f % 1f * length - m_View, 2f);
                PieceAttacherUtil.AttachPiece(floor, piece);
            }
        }
    }
}
