namespace Nestwick.Studio.Synthesis;

/// <summary>What one player of a tune plays.</summary>
/// <param name="Player">What it plays on.</param>
/// <param name="Notes">What it plays, in beats from the start of the tune.</param>
/// <param name="Level">How loud it is beside the others.</param>
/// <param name="Place">Where it sits, -1 left to 1 right.</param>
internal sealed record Staff(Instrument Player, IReadOnlyList<Note> Notes, double Level = 1, double Place = 0);
