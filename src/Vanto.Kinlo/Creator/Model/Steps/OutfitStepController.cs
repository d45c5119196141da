using System.Diagnostics.CodeAnalysis;
using VantoKinlo.Creator.Outfits;
using VantoKinlo.Creator.Views;

namespace VantoKinlo.Creator;

/// <summary>A step that offers outfits in one list or several, each with a subcontroller. It relays, and applies picks.</summary>
public abstract class OutfitStepController<TView, TSubcontroller> : StepController<TView>
    where TView : class, ICharacterCreatorStepView
    where TSubcontroller : OutfitListSubcontroller
{
    /// <inheritdoc/>
    public override bool HasContent =>
        CharacterCreator is { } creator && Subcontrollers.Any(list => list.HasContent(creator.SessionDetail));

    /// <inheritdoc/>
    public override bool HasNewContent =>
        CharacterCreator is { } creator && Subcontrollers.Any(list => list.HasUpdatedContent(creator.SessionDetail));

    /// <summary>Those that are there, in their order.</summary>
    private protected abstract IEnumerable<TSubcontroller> Subcontrollers { get; }

    private protected override void OnNewCharacter(KinloCharacterDefinition definition)
    {
        foreach (var list in Subcontrollers) list.OnNewCharacter(definition);
    }

    private protected override void OnNewRig(KinloCharacterDefinition definition, string rigPartId)
    {
        foreach (var list in Subcontrollers) list.OnNewRig(definition, rigPartId);
    }

    private protected override void OnViewWillShow(ICharacterCreatorStepView view)
    {
        foreach (var list in Subcontrollers) list.OnViewWillShow(view);
    }

    private protected override void OnViewWillHide(ICharacterCreatorStepView view)
    {
        foreach (var list in Subcontrollers) list.OnViewWillHide(view);
    }

    private protected virtual void Apply(TSubcontroller list, IOutfit? outfit) => CharacterCreator?.ApplyOutfit(outfit);

    private protected bool IsOkToSetColor([NotNullWhen(true)] ColoredSubcontroller? list) =>
        IsActiveEditingStep && list is { AreColorsInitialized: true };

    /// <summary>Applies a pick, unless it comes from a list that is not built or not in sight.</summary>
    private protected void PickOutfit(TSubcontroller? list, int index)
    {
        if (IsActiveEditingStep && list is { AreOutfitsInitialized: true }) Apply(list, list.OutfitForPick(index));
    }

    /// <summary>Passes a subcontroller's wishes on to its list, in which nothing is new any more once it has been viewed.</summary>
    private protected void Relay(TSubcontroller from, OptionList to, Func<bool> hasBeenViewed)
    {
        from.ClearViewOutfitOptions += to.Clear;
        from.InitializeViewOutfitOptions += Initialize;
        from.SelectViewOutfitOption += to.Select;
        from.ViewOutfitOptionWasModified += to.WasModified;
        WhenDisabled(() =>
        {
            from.ClearViewOutfitOptions -= to.Clear;
            from.InitializeViewOutfitOptions -= Initialize;
            from.SelectViewOutfitOption -= to.Select;
            from.ViewOutfitOptionWasModified -= to.WasModified;
        });

        void Initialize(CreatorOptionDetail[] optionDetails, int selectedIndex)
        {
            if (hasBeenViewed()) CreatorOptionDetailUtil.ClearIsNew(optionDetails);
            to.Initialize(optionDetails, selectedIndex);
        }
    }

    /// <summary>Passes a subcontroller's wishes on to its wheel, and takes the outfit that it insists on for a pick.</summary>
    private protected void Relay<TColored>(TColored from, ColorWheel to) where TColored : ColoredSubcontroller
    {
        var part = from as ColoredPartSubcontroller;
        var mount = from as ColoredMountSubcontroller;
        from.ClearViewColorOptions += to.Clear;
        from.InitializeViewColorOptions += to.Initialize;
        from.SelectViewColorOption += to.Select;
        part?.NoMatchingOutfitFound += OnNoMatchingPart;
        mount?.NoMatchingOutfitFound += OnNoMatchingOutfitFound;
        WhenDisabled(() =>
        {
            from.ClearViewColorOptions -= to.Clear;
            from.InitializeViewColorOptions -= to.Initialize;
            from.SelectViewColorOption -= to.Select;
            part?.NoMatchingOutfitFound -= OnNoMatchingPart;
            mount?.NoMatchingOutfitFound -= OnNoMatchingOutfitFound;
        });

        void OnNoMatchingPart(ColoredPartSubcontroller sender, int outfit, int color) => OnNoMatchingOutfitFound(outfit, color);
        void OnNoMatchingOutfitFound(int bestOutfitIndex, int bestColorIndex) => PickOutfit(from as TSubcontroller, bestOutfitIndex);
    }
}
