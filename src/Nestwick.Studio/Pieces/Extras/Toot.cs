using VantoPlayset.Audio;

namespace Nestwick.Studio;

/// <summary>Whoever is put on the whoopie cushion toots.</summary>
internal sealed class Toot : Extra
{
    public override bool IsFor(PieceKind kind) => kind.Name == nameof(WhoopieCushion);

    public override void AddTo(PieceTemplate piece) =>
        piece.Sketch.Then(_ => piece.Top?.Get<SocketAudio>()?.m_AttachAudio = piece.Workshop.Sounds.Named("Whoopee"));
}
