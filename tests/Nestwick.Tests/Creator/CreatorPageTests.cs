using System.IO;
using Tests.Friends;
using VantoDebug;
using VantoKinlo.Creator;
using VantoKinlo.Creator.Outfits;

namespace Tests.Creator;

public sealed class CreatorPageTests : VisitTest
{
    [Fact]
    public void A_player_has_no_page_that_erases_all_friends()
    {
        StartInCreator();

        Assert.False(DevUI.Instance.HasPage("Creator"));
    }

    [Fact]
    public void Opening_the_dates_changes_none_and_an_entry_counts_only_while_it_is_a_date()
    {
        ShowPage();
        var (filter, today) = (ReleaseAfterOutfitFilter.Instance!, ReleaseAfterOutfitFilter.Instance!.CurrentDateTime);

        Host.Click("Show Dates");
        Assert.Equal(today, filter.CurrentDateTime);

        Host.Click(TestGui.PixelOf("X") - new Vector2(80f, 0f));
        Type("2027-03-01");
        Assert.Equal(new(2027, 3, 1), filter.CurrentDateTime);
        Assert.Contains("2027-03-01 00:00:00Z", TestGui.Texts);

        Type("?");
        Assert.Equal(today, filter.CurrentDateTime);
        Assert.Contains("Current date/time", TestGui.Texts);

        Host.Click("Clear");
        Assert.Contains("n/a", TestGui.Texts);
    }

    [Fact]
    public void Friends_and_their_moments_are_erased_apart()
    {
        Friend.Store(Friend.Five);
        CharacterCreatorUtil.UpdateMomentLastSaveDateTime(4);
        ShowPage();

        Host.Click("Show Moments", "Clear Creator Moment History");
        Assert.Equal((default, true), (CharacterCreatorUtil.GetMomentLastSaveDateTime(4), File.Exists(FileOf(4))));

        Host.Click("Show Save Files", "Erase Character Save Files");
        Assert.DoesNotContain(Enumerable.Range(0, 5), slot => File.Exists(FileOf(slot)));
    }

    private void ShowPage()
    {
        AppFacts.IsForDeveloper = true;
        StartInCreator();
        Assert.True(DevUI.Instance.ShowPage("Creator"));
        Host.Step(2);
    }

    private void Type(string letters)
    {
        Host.Type(letters);
        Host.Step(3);
    }
}
