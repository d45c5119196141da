using VantoKinlo.Creator.Views;
using VantoKinlo.Rigs;

namespace VantoKinlo.Creator;

/// <summary>A step with one list of outfits. What is new in it is marked during the first visit only.</summary>
public abstract class SingleListStepController<TView, TSubcontroller> : OutfitStepController<TView, TSubcontroller>
    where TView : class, ICharacterCreatorStepView
    where TSubcontroller : OutfitListSubcontroller
{
    [Authored] internal TSubcontroller? m_Subcontroller;

    private protected TSubcontroller? Subcontroller => m_Subcontroller.OrNull();

    private protected override IEnumerable<TSubcontroller> Subcontrollers => Subcontroller is { } only ? [only] : [];

    /// <summary>Whether the tiles follow each new preview. A list that could not be built yet is built from the first one anyway.</summary>
    private protected virtual bool FollowsPreview => true;

    private bool HasNewContentBeenViewed { get; set; }

    private protected override void OnViewDidShow(ICharacterCreatorStepView view) => HasNewContentBeenViewed = true;

    private protected override void OnCharacterPreviewGenerated(KinloCharacter character)
    {
        if (Subcontroller is { } list && (FollowsPreview || !list.AreOutfitsInitialized)) list.OnCharacterPreviewGenerated(character);
    }

    private protected void Connect(OptionList list, Action<OptionRequest?> setRequest, PickEvent picks)
    {
        if (Subcontroller is not { } subcontroller) return;
        Listen(picks, index => PickOutfit(Subcontroller, index));
        setRequest(subcontroller.OnViewDidRequestOutfitOption);
        WhenDisabled(() => setRequest(null));
        Relay(subcontroller, list, () => HasNewContentBeenViewed);
    }

    private protected void Listen(PickEvent picks, Action<int> picked)
    {
        picks.Add(Handle);
        WhenDisabled(() => picks.Remove(Handle));

        void Handle(ICharacterCreatorStepView sender, int index) => picked(index);
    }
}
