namespace VantoKinlo.Creator.Views;

/// <summary>Several lists of accessories that show together. A callback finds its list only when it runs.</summary>
public interface IAccessoriesStepView : ICharacterCreatorStepView
{
    /// <summary>A callback that fills a list with placeholders and selects one.</summary>
    Action<CreatorOptionDetail[], int>? GetInitializeAccessoryOptions(int viewIndex);

    /// <summary>A callback that passes a request on to whomever a list asks for its tiles by then.</summary>
    TabOptionRequest? GetRequestAccessoryOption(int viewIndex);

    /// <summary>Says whom a list asks for its tiles.</summary>
    void SetRequestAccessoryOption(int viewIndex, TabOptionRequest func);

    /// <summary>Leaves a list with nobody to ask for tiles.</summary>
    void ClearRequestAccessoryOption(int viewIndex);

    /// <summary>A callback that selects an option of a list, animated or not, without raising the event.</summary>
    Action<int, bool>? GetSelectAccessoryOption(int viewIndex);

    /// <summary>A callback that tells a list that the tile of an option was rebuilt.</summary>
    Action<int>? GetAccessoryOptionWasModified(int viewIndex);

    /// <summary>A callback that empties a list.</summary>
    Action? GetClearAllAccessoryOptions(int viewIndex);

    /// <summary>The child picked an option: the list's index, then the option's.</summary>
    event Action<int, int>? AccessoryOptionDidChange;

    /// <summary>Whether a list has ever finished showing.</summary>
    bool HasBeenViewed(int viewIndex);
}
