using Nestwick.Rigs.Behaviours;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs.Behaviours;
using VantoSignalFlow;

namespace Nestwick.Studio.Extras;

/// <summary>Toys that answer a tap with their whole body: those with bells ring, and those with springs jump.</summary>
internal sealed class ToyReactions : Extra
{
    public override bool IsFor(PieceKind kind) => Rings(kind) || kind.Name is "ToyFrog" or "Slinky";

    public override void AddTo(PieceTemplate piece)
    {
        var reaction = new MindState("Reaction");
        if (Rings(piece.Kind))
        {
            reaction.With(out RingMotion bell, ring =>
            {
                (ring.m_RotationSpring, ring.m_AngleOffset) = (piece.Trunk.Lean, 30f);
                (ring.m_Duration, ring.m_RingInterval) = (0.7f, 0.09f);
            });

            // A rig begins its state anew as it wakes, and a toy that comes out of a supply has not been touched yet.
            reaction.Sketch.With(out CallOnSignal hush, it => it.m_Calls.Store(bell.Deactivate))
                .With<SignalOnEnable>(woken => hush.m_SignalProvider = woken);
        }
        else
        {
            reaction.Pushing<Impulse>([piece.Trunk.Squash], jump => (jump.Angle, jump.Magnitude) = (90f, 0.6f));
        }

        // Ringing takes frames, so it has to be the toy's state as well; a push is over at once.
        piece.Sketch.With<TriggerRigReaction>().Holding(Thing("Mind")
            .With<RigBehaviourDriver>(driver => driver.m_Behaviour = Rings(piece.Kind) ? reaction.Compound : null)
            .With<BodyReactionActivator>(activator => activator.m_BodyReaction = reaction.Compound)
            .Holding(reaction.Sketch));
    }

    private static bool Rings(PieceKind kind) => kind.Name is "BlockBell" or "Tambourine";
}
