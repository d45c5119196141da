using VantoKinlo.Colors;
using VantoKinlo.Content;
using VantoKinlo.Identifiers;

namespace Nestwick.Studio;

/// <summary>One choice of a sort, such as a hair style or a coat.</summary>
/// <param name="Name">Its drawing's name without sort and body, such as "Bob"; <see cref="None"/> for nothing.</param>
/// <param name="On">For a body, every slot of its sort, the empty ones too: else the last sleeve would stay on.</param>
/// <param name="Palette">The swatches that its parts take as <see cref="Dyes.PartColors"/>; just one where there is no choice.</param>
internal sealed record Garment(string Name, Func<PartInfo, IReadOnlyList<Garment.Filling>> On, ColorPaletteInfo? Palette = null)
{
    /// <summary>The name of the choice that empties the slots.</summary>
    public const string None = "None";

    /// <summary>A slot, and the part for it or none.</summary>
    public readonly record struct Filling(SlotIdentifierInfo Slot, PartInfo? Part);
}
