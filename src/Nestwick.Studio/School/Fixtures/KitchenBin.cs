using VantoPlayset.Spots.Trash;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The bin that sends things home. Its lid stands open while something is in it.</summary>
internal sealed class KitchenBin : Swallowing
{
    protected override void Make()
    {
        Open<TrashDriver>(new(0f, -118f) { Scale = 0.8f }, "Burp", takesDrops: true, out var opening);
        Root.Holding(Rigging.Looks("Lid", out var lid, Picture(Art["lid"], "closed"), Picture(Art["lid"], "open").Turned(105f))
            .FlippingWith(lid, opening));
        AnswerTouch("MetalKnock");
    }
}
