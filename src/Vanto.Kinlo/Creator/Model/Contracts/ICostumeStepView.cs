namespace VantoKinlo.Creator.Views;

/// <summary>Tabs of costumes, each a list with a wheel of colours. A callback finds its tab only when it runs.</summary>
public interface ICostumeStepView : ICharacterCreatorStepView
{
    /// <summary>A tab starts to hide; when the whole view hides, every tab does, and when tabs change, none.</summary>
    event Action<ICharacterCreatorStepView, int>? CostumeTabWillHide;

    /// <summary>A tab has hidden.</summary>
    event Action<ICharacterCreatorStepView, int>? CostumeTabDidHide;

    /// <summary>A tab starts to show afresh.</summary>
    event Action<ICharacterCreatorStepView, int>? CostumeTabWillShow;

    /// <summary>A tab has shown.</summary>
    event Action<ICharacterCreatorStepView, int>? CostumeTabDidShow;

    /// <summary>A tab that has shown before in this visit is back, with its options as they were.</summary>
    event Action<ICharacterCreatorStepView, int>? LoadedCostumeViewWasEnabled;

    /// <summary>A callback that fills a wheel with colours and selects one.</summary>
    Action<Rgba[], int>? GetInitializeCostumeColorOptions(int viewIndex);

    /// <summary>A callback that fills a list with placeholders and selects one.</summary>
    Action<CreatorOptionDetail[], int>? GetInitializeCostumeOutfitOptions(int viewIndex);

    /// <summary>A callback that passes a request on to whomever a list asks for its tiles by then.</summary>
    TabOptionRequest? GetRequestCostumeOutfitOption(int viewIndex);

    /// <summary>Says whom a list asks for its tiles.</summary>
    void SetRequestCostumeOutfitOption(int viewIndex, TabOptionRequest func);

    /// <summary>Leaves a list with nobody to ask for tiles.</summary>
    void ClearRequestCostumeOption(int viewIndex);

    /// <summary>A callback that turns a wheel to a colour, animated or not.</summary>
    Action<int, bool>? GetSelectCostumeColorOption(int viewIndex);

    /// <summary>A callback that selects an option of a list, animated or not, without raising the event.</summary>
    Action<int, bool>? GetSelectCostumeOutfitOption(int viewIndex);

    /// <summary>A callback that tells a list that the tile of an option was rebuilt.</summary>
    Action<int>? GetCostumeOutfitOptionWasModified(int viewIndex);

    /// <summary>A callback that empties a wheel.</summary>
    Action? GetClearAllCostumeColorOptions(int viewIndex);

    /// <summary>A callback that empties a list.</summary>
    Action? GetClearAllCostumeOutfitOptions(int viewIndex);

    /// <summary>A wheel came to another colour, whoever turned it: the tab's index, then the colour's.</summary>
    event Action<int, int>? CostumeColorOptionDidChange;

    /// <summary>The child picked an option: the list's index, then the option's.</summary>
    event Action<int, int>? CostumeOutfitOptionDidChange;

    /// <summary>Whether a list has ever finished showing.</summary>
    bool HasBeenViewed(int viewIndex);
}
