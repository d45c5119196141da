/*
 * Slides an imagined view along the school in steps of one unit and collects each stop that shows
 * more than 14 pieces or fewer than two free places, so that a failure lists them all.
 */
using Nestwick.Studio;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Tests.School;

public sealed class CalmTests : SchoolTest
{
    [Fact]
    public void Wherever_the_view_stops_at_the_start_it_shows_few_things_and_has_free_places()
    {
        Host.Step(30);
        var pieces = Pieces.ConvertAll(piece => piece.Transform.XY.X);
        // Sockets that belong to a piece, such as a hand, do not count as free places.
        var places = Root.GetAllInChildren<SocketProximityPoint>().Select(point => point.Socket).OfType<Socket>()
            .Where(socket => socket.IsEmpty && socket.GetInParents<Piece>() is null).Select(socket => socket.Position.X).ToList();
        List<string> faults = [];

        for (var x = Bounds.m_MarginLeft; x <= Bounds.m_MarginRight; x += 1f)
        {
            var (things, free) = (pieces.Count(IsInView), places.Count(IsInView));
            if (things > 14 || free < 2) faults.Add($"{things} things and {free} free places at {x}");

            bool IsInView(float other) => MathF.Abs(other - x) < PanRig.View.X / 2f;
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}
