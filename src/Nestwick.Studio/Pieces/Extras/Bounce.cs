/*
 * Gives the balls listed in its table a BouncyBall component, with the bounciness found under the
 * kind's name and the thud taken from an audio part among the piece's children.
 */
using Nestwick.Pieces;
using VantoPlayset.Audio;

namespace Nestwick.Studio.Extras;

/// <summary>Balls bounce, each keeping its own share of the speed.</summary>
internal sealed class Bounce : Extra
{
    private static readonly Dictionary<string, float> s_Kept = new()
    {
        ["BallBasketball"] = 0.78f,
        ["BallTennis"] = 0.75f,
        ["BallSoccer"] = 0.7f,
        ["BallFootball"] = 0.55f,
        ["BallBaseball"] = 0.5f,
    };

    public override bool IsFor(PieceKind kind) => s_Kept.ContainsKey(kind.Name);

    public override void AddTo(PieceTemplate piece) => piece.Sketch.With<BouncyBall>(it =>
    {
        // IsFor admits only names in the table; any other would throw here.
        it.m_Bounciness = s_Kept[piece.Kind.Name];
        it.m_Thud = it.GetInChildren<AudioOnEnable>();
    });
}
