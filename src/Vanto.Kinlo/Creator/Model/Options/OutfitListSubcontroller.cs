using VantoKinlo.Creator.Outfits;
using VantoKinlo.Creator.Views;

namespace VantoKinlo.Creator;

/// <summary>The logic of a list whose options are outfits.</summary>
public abstract class OutfitListSubcontroller : StepSubcontroller
{
    /// <summary>The view is to fill its list and select an option.</summary>
    public event Action<CreatorOptionDetail[], int>? InitializeViewOutfitOptions;

    /// <summary>The view is to empty its list.</summary>
    public event Action? ClearViewOutfitOptions;

    /// <summary>The tile of an option was rebuilt.</summary>
    public event Action<int>? ViewOutfitOptionWasModified;

    /// <summary>The view is to select an option, animated or not; -1 for none.</summary>
    public event Action<int, bool>? SelectViewOutfitOption;

    /// <summary>Whether the view has the options for the present body.</summary>
    public bool AreOutfitsInitialized { get; private set; }

    /// <summary>Builds the tile of an option and calls back once, possibly frames later.</summary>
    public abstract void OnViewDidRequestOutfitOption(int index, OptionCompletion? completed);

    /// <summary>Whether any body has an option.</summary>
    public abstract bool HasContent(CreatorSessionDetail sessionDetail);

    /// <summary>Whether any body has an option that is new in a session.</summary>
    public abstract bool HasUpdatedContent(CreatorSessionDetail sessionDetail);

    /// <summary>The outfit that a child means by picking an option.</summary>
    internal abstract IOutfit? OutfitForPick(int index);

    private protected void SendOutfits(IEnumerable<bool> areNew, int selectedIndex)
    {
        InitializeViewOutfitOptions?.Invoke([.. areNew.Select(static isNew => new CreatorOptionDetail { IsNew = isNew })], selectedIndex);
        AreOutfitsInitialized = true;
    }

    private protected void ClearOutfits()
    {
        ClearViewOutfitOptions?.Invoke();
        AreOutfitsInitialized = false;
    }

    private protected void SelectOutfit(int index, bool animated) => SelectViewOutfitOption?.Invoke(index, animated);

    private protected void NoteOutfitModified(int index) => ViewOutfitOptionWasModified?.Invoke(index);
}
