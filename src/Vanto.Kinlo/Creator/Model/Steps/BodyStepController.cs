using VantoKinlo.Colors;
using VantoKinlo.Content;
using VantoKinlo.Creator.Outfits;
using VantoKinlo.Creator.Processors;
using VantoKinlo.Creator.Views;
using VantoKinlo.Identifiers;
using VantoKinlo.Rigs;
using VantoKinlo.Utils;
using static VantoKinlo.KinloCharacterDefinition;

namespace VantoKinlo.Creator;

/// <summary>The step for body and skin colour. Its tiles are bodies in their base outfits, in the colours of the character.</summary>
public sealed class BodyStepController : StepController<IBodyStepView>, IBodyStep
{
    [Authored] internal List<BodyOption> m_BodyOptions = [];
    [Authored] internal CharacterPropertyIdentifierInfo? m_SkinPropertyIdentifier;
    [Authored] internal ColorPaletteInfo? m_SkinColorPalette;

    private List<ICreatorOptionPostProcessor>? m_OptionPostProcessors;

    /// <inheritdoc/>
    public IBodyStepView? BodyView => TypedView;

    private string? SkinPropertyIdentifier => m_SkinPropertyIdentifier?.Identifier;

    private bool AreAllBodiesAdded { get; set; }

    private protected override void Subscribe(IBodyStepView view)
    {
        view.BodyOptionDidChange += OnBodyOptionDidChange;
        view.SkinColorOptionDidChange += OnSkinColorOptionDidChange;
        view.RequestBodyOption = OnViewDidRequestBodyOption;
        WhenDisabled(() =>
        {
            view.BodyOptionDidChange -= OnBodyOptionDidChange;
            view.SkinColorOptionDidChange -= OnSkinColorOptionDidChange;
            view.RequestBodyOption = null;
        });
    }

    private protected override void OnViewWillShow(ICharacterCreatorStepView view)
    {
        IsActiveEditingStep = true;
        if (CharacterCreator is { } creator) OnNewCharacter(creator.CharacterDefinition);
    }

    private protected override void OnViewWillHide(ICharacterCreatorStepView view) => IsActiveEditingStep = false;

    private protected override void OnNewCharacter(KinloCharacterDefinition definition)
    {
        BodyView?.ClearAllBodyOptions();
        BodyView?.ClearAllSkinColorOptions();
        AreAllBodiesAdded = false;
        foreach (var option in m_BodyOptions) option.Reset(CharacterCreator!);
        AddOrUpdateOptions();
    }

    private protected override void OnCharacterPreviewGenerated(KinloCharacter character) => AddOrUpdateOptions();

    private void AddOrUpdateOptions()
    {
        if (!IsActiveEditingStep || CharacterCreator is not { } creator) return;
        if (AreAllBodiesAdded)
        {
            foreach (var option in m_BodyOptions) UpdateBodyOption(creator, option);
            return;
        }
        BodyView?.InitializeBodyOptions(m_BodyOptions.Count, GetBestOutfitIndex(creator.GetCharacterPart(creator.CharacterDefinition)));
        InitializeSkinColorOptions(creator.CharacterDefinition);
        AreAllBodiesAdded = true;
    }

    private int GetBestOutfitIndex(KinloPartDefinition? characterPart)
    {
        var candidates = m_BodyOptions.FindAll(option => option.RigPartInfo?.Identifier == characterPart?.Identifier);
        var (best, _) = candidates.Select(static option => option.BaseOutfit).NearestTo(characterPart);
        return best < 0 ? 0 : m_BodyOptions.IndexOf(candidates[best]);
    }

    private void InitializeSkinColorOptions(KinloCharacterDefinition definition)
    {
        if (m_SkinColorPalette is not { } palette) return;
        var selected = definition.PropertyValue(SkinPropertyIdentifier) is { } swatchId ? palette.IndexOfSwatch(swatchId) : 0;
        BodyView?.InitializeSkinColorOptions(palette.PrimaryColors, selected);
    }

    private void OnViewDidRequestBodyOption(int index, OptionCompletion? completed)
    {
        var option = m_BodyOptions[index];
        if (option.KinloCharacter is { } built) completed?.Invoke(index, built.Object);
        else if (CharacterCreator is { } creator) creator.CharacterFactory.Assemble(NextJob(creator, option, Deliver));

        void Deliver(KinloCharacter character)
        {
            option.KinloCharacter = character;
            character.Object.SetLayer(Object.RenderLayer);
            completed?.Invoke(index, character.Object);
            character.Object.SetActive(true);
        }
    }

    private void UpdateBodyOption(ICharacterCreator creator, BodyOption option)
    {
        if (creator.CharacterDefinition.Properties is null) return;
        if (option.KinloCharacter is { } character) creator.CharacterFactory.Retrofit(character, NextJob(creator, option, null));
        else option.CharacterDefinition?.MergeProperties(creator.CharacterDefinition.Properties);
    }

    /// <summary>A job that gives a tile the character's properties and replaces its last one, with any half-built body.</summary>
    private KinloCharacterFactory.Options NextJob(ICharacterCreator creator, BodyOption option, Action<KinloCharacter>? built)
    {
        var previous = option.ActiveAssemblyHandle;
        option.ActiveAssemblyHandle = null;
        option.CharacterDefinition!.MergeProperties(creator.CharacterDefinition.Properties);
        return new()
        {
            Definition = option.CharacterDefinition,
            PreviousHandle = previous,
            ShouldDestroyPreviousHandle = option.KinloCharacter is null,
            HandleAssigned = handle => option.ActiveAssemblyHandle = handle,
            Assembled = (_, character) =>
            {
                option.ActiveAssemblyHandle = null;
                m_OptionPostProcessors ??= Object.GetAll<ICreatorOptionPostProcessor>();
                foreach (var processor in m_OptionPostProcessors) processor.OrNull()?.PostProcessCharacterOption(character);
                built?.Invoke(character);
            },
        };
    }

    private void OnBodyOptionDidChange(ICharacterCreatorStepView view, int index)
    {
        if (!IsActiveEditingStep || !AreAllBodiesAdded || m_BodyOptions.ElementAtOrDefault(index) is not { } option) return;
        CharacterCreator?.ApplyCharacterRigAndOutfit(option.RigPartInfo?.Identifier, option.BaseOutfit);
    }

    private void OnSkinColorOptionDidChange(ICharacterCreatorStepView view, int index)
    {
        // While the wheel is being filled it reports its colour too, and that is no pick.
        if (!IsActiveEditingStep || !AreAllBodiesAdded || SkinPropertyIdentifier is not { } name) return;
        if (m_SkinColorPalette?.Swatches?.ElementAtOrDefault(index) is not { } swatch) return;
        CharacterCreator?.ApplyProperties(new() { [name] = swatch.Identifier });
    }

    /// <summary>A body with what it wears at least.</summary>
    public sealed class BodyOption
    {
        [Authored] internal PartInfo? m_RigPartInfo;
        [Authored] internal Asset? m_BaseOutfit;

        /// <summary>The body.</summary>
        public PartInfo? RigPartInfo => m_RigPartInfo;

        /// <summary>What a pick puts on; a body cannot be picked without it.</summary>
        public IOutfit? BaseOutfit => m_BaseOutfit.As<IOutfit>();

        internal KinloCharacter? KinloCharacter { get => field.OrNull(); set; }

        internal KinloCharacterDefinition? CharacterDefinition { get; private set; }

        internal string? ActiveAssemblyHandle { get; set; }

        /// <summary>Drops the tile, built or half built, and starts its record over.</summary>
        internal void Reset(ICharacterCreator creator)
        {
            if (ActiveAssemblyHandle is { } handle) creator.CharacterFactory.Cancel(handle, true);
            CharacterCreatorUtil.Destroy(KinloCharacter?.Object);
            (ActiveAssemblyHandle, KinloCharacter) = (null, null);
            CharacterDefinition = KinloCharacterDefinitionUtil.CreateEmptyRigDefinition(m_RigPartInfo?.Identifier, m_RigPartInfo?.Name);
            var rigPart = creator.GetCharacterPart(CharacterDefinition);
            KinloCharacterDefinitionUtil.UpdateDefinition(rigPart, OutfitUtil.GetDefinitions(BaseOutfit));
        }
    }
}
