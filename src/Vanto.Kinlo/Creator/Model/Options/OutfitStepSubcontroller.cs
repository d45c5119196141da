using VantoKinlo.Creator.Outfits;
using VantoKinlo.Creator.Providers;
using VantoKinlo.Creator.Views;
using VantoKinlo.Rigs;

namespace VantoKinlo.Creator;

/// <summary>The logic of a plain list of outfits, in which the one that the character wears is selected.</summary>
public sealed class OutfitStepSubcontroller : OutfitListSubcontroller
{
    [Authored] internal RigOutfitOptionProvider? m_RigOutfitOptionProvider;

    /// <summary>What knows the outfits of each body and builds their tiles.</summary>
    public RigOutfitOptionProvider RigOutfitOptionProvider =>
        this.Cached(ref m_RigOutfitOptionProvider) ?? throw new InvalidOperationException($"{this} has no option provider.");

    /// <summary>The outfits for the present body.</summary>
    public IOutfitCollection? CurrentOutfitCollection => RigOutfitOptionProvider.CurrentOutfitCollection;

    // A tap on what is selected changes nothing. So "no hat" is not selected under a hood, which it would take off.
    private int WornOutfitIndex =>
        RigOutfitOptionProvider.GetBestOutfitIndex(CharacterCreator.CharacterDefinition, out var isWorn) is var best && isWorn ? best : -1;

    /// <summary>How many options the present body has.</summary>
    public int CurrentOutfitCount() => RigOutfitOptionProvider.CurrentOutfitCount(CurrentRigIdentifier);

    /// <summary>The outfit of an option, if there is one.</summary>
    public IOutfit? GetOutfit(int index) => CurrentOutfitCollection?.GetOutfit(index, CharacterCreator.OutfitFilter);

    /// <summary>Has the view select the option that the character wears, if there is one.</summary>
    public void SetControlsToCurrentCharacterDefinition(bool animated)
    {
        if (AreOutfitsInitialized) SelectOutfit(WornOutfitIndex, animated);
    }

    public override void OnViewWillShow(ICharacterCreatorStepView view)
    {
        if (CharacterCreator.CharacterPreview is { } preview)
        {
            OnNewRig(CharacterCreator.CharacterDefinition);
            InitializeOptions(preview);
        }
        IsActiveEditingStep = true;
        SetControlsToCurrentCharacterDefinition(animated: false);
    }

    public override void OnNewRig(KinloCharacterDefinition? definition)
    {
        ClearOutfits();
        RigOutfitOptionProvider.Clear();
        base.OnNewRig(definition);
    }

    public override void OnCharacterPreviewGenerated(KinloCharacter? character)
    {
        if (!character.IsAlive() || !IsActiveEditingStep) return;
        if (!AreOutfitsInitialized) InitializeOptions(character);
        else RigOutfitOptionProvider.UpdateOutfitOptions(character, CharacterCreator.CharacterDefinition, NoteOutfitModified);
    }

    public override void OnViewDidRequestOutfitOption(int index, OptionCompletion? completed) =>
        RigOutfitOptionProvider.GetOutfitOption(index, completed);

    public override bool HasContent(CreatorSessionDetail sessionDetail) => RigOutfitOptionProvider.HasAnyContent(sessionDetail);

    public override bool HasUpdatedContent(CreatorSessionDetail sessionDetail) => RigOutfitOptionProvider.HasUpdatedContent(sessionDetail);

    internal override IOutfit? OutfitForPick(int index) => GetOutfit(index);

    private void InitializeOptions(KinloCharacter preview)
    {
        var creator = CharacterCreator;
        RigOutfitOptionProvider.Initialize(CurrentRigIdentifier, preview, creator.CharacterDefinition);
        var outfits = CurrentOutfitCollection.ListOutfits(creator.OutfitFilter);
        SendOutfits(outfits.Select(outfit => outfit.IsNewIn(creator.SessionDetail)), WornOutfitIndex);
    }
}
