using Nestwick.Studio;
using VantoAudio;
using VantoCore.Depth;
using VantoPlayset.Pieces;
using VantoPlayset.Sockets;

namespace Tests.School;

/// <summary>A test of one fixture of the real school, whose points are given as its drawing has them.</summary>
public abstract class FixtureTest(Action? prepare = null) : SchoolTest(prepare)
{
    /// <summary>The fixture that was last visited.</summary>
    protected SceneObject Fixture { get; private set; } = null!;

    /// <summary>Brings the first fixture with the name of a drawing into the middle of the view.</summary>
    protected SceneObject Visit(string name) => Visit(Root.GetAllInChildren<Layer>().First(layer => layer.Object.Name == name));

    protected SceneObject Visit(Component part)
    {
        LookAt(part);
        Host.Step(2);
        return Fixture = part.Object;
    }

    /// <summary>A point of the fixture's drawing, with y downwards, in the scene.</summary>
    protected Vector2 Point(float x, float y) => Fixture.Transform.XY + new Vector2(x, -y) / DrawingDesk.UnitsPerSceneUnit;

    protected Vector2 Pixel(float x, float y) => PixelOf(Point(x, y));

    /// <summary>The first component of a class in the fixture.</summary>
    protected T Part<T>() where T : class => Fixture.GetInChildren<T>()!;

    /// <summary>The one object of a name in the fixture, be it shown or not.</summary>
    protected SceneObject Part(string name) =>
        Fixture.GetAllInChildren<Layer>(includeInactive: true).Single(layer => layer.Object.Name == name).Object;

    /// <summary>Sends home all pieces but some, so that none of them is in a finger's way.</summary>
    protected void ClearAway(params string[] but)
    {
        foreach (var piece in Pieces.Where(piece => !but.Contains(piece.Object.Name)).Reverse()) PieceUtil.Stash(piece);
    }

    /// <summary>The playing sources of a clip, or of its numbered variants.</summary>
    protected List<SoundSource> AllPlaying(string clip) =>
    [
        .. Root.GetAllInChildren<SoundSource>().Concat(AudioManager.Instance!.Object.GetAllInChildren<SoundSource>())
            .Where(source => source.IsPlaying && source.Clip?.Name.TrimEnd('1', '2', '3') == clip.TrimEnd('1', '2', '3')),
    ];

    /// <summary>The loudest of them; null if none plays.</summary>
    protected SoundSource? Playing(string clip) => AllPlaying(clip).MaxBy(source => source.Volume);

    protected float Loudness(string clip) => Playing(clip)?.Volume ?? 0f;

    protected static string PlaceOf(Piece piece) => piece.Socketable!.Socket!.Object.Name;

    protected static Piece? Holder(Socket socket) => (Piece?)socket.GetFirstContent();

    /// <summary>Steps some frames and gives the least and the greatest that a value has been.</summary>
    protected (float Min, float Max) Watch(int frames, Func<float> value)
    {
        var (min, max) = (value(), value());
        for (var frame = 0; frame < frames; frame++)
        {
            Host.Step();
            (min, max) = (MathF.Min(min, value()), MathF.Max(max, value()));
        }
        return (min, max);
    }

    /// <summary>Asserts that a value has come to a full stop after some frames.</summary>
    protected void AssertStops(int frames, Func<float> value)
    {
        Host.Step(frames);
        var (min, max) = Watch(30, value);
        Assert.Equal(min, max, 1e-5f);
    }
}
