using Nestwick.Bin;

namespace Nestwick.Studio.Fixtures;

/// <summary>The bin that swallows toys, blocks and balls, and gives them back.</summary>
internal sealed class ToyBin : Swallowing
{
    protected override void Make()
    {
        Keep<BinDriver, BinInventory>(capacity: 12);
        AnswerTouch("RubberKnock");
    }
}
