using Nestwick.Bag;

namespace Nestwick.Studio.Fixtures;

/// <summary>The bag that eats food, and gives it back.</summary>
internal sealed class Bag : Swallowing
{
    protected override void Make()
    {
        Keep<BagDriver, BagInventory>(capacity: 12);
        AnswerTouch("Gulp");
    }
}
