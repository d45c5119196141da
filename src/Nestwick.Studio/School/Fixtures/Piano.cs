using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The piano with its eight keys.</summary>
internal sealed class Piano : Fixture
{
    protected override void Make()
    {
        string[] notes = ["C4", "D4", "E4", "F4", "G4", "A4", "B4", "C5"];
        Root.Holding(Shadow(), Picture(Art))
            .Holding(notes.Select((note, index) => new Answers(School).Key(Art[$"key-{index + 1}"], $"Piano{note}")))
            .Holding(Places());
    }
}
