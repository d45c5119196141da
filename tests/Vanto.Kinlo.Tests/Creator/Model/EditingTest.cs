/*
 * Puts a CharacterCreatorController with its factory, date filter and wardrobe into the scene for
 * the editing tests. The constructor registers the dolls first, then the filter and the
 * controller, which share one root object. Tests change the record through Creator, let frames
 * pass with Settle and read the outcome from Preview, Rigs or ColorIn.
 */
using VantoCore.Depth;
using VantoKinlo;
using VantoKinlo.Creator;
using VantoKinlo.Creator.Outfits;
using VantoKinlo.Identifiers;
using VantoKinlo.Rigs;
using static Tests.Creator.Dolls;

namespace Tests.Creator;

/// <summary>The editing service with the real factory and the dolls' wardrobe, in June 2025.</summary>
public abstract class EditingTest : GameTest
{
    protected EditingTest()
    {
        // The instance can be dropped, since its constructor has already registered the content
        // and created the scene catalog.
        _ = new Dolls();
        var root = new SceneObject("Creator");
        Filter = root.Author<ReleaseAfterOutfitFilter>(filter => (filter.m_SetManually, filter.m_CurrentDateTime) = (true, "2025-06-01"));
        Creator = root.Author<CharacterCreatorController>(creator =>
        {
            creator.m_CharacterFactory = root.Add<KinloCharacterFactory>();
            // One filter plays both roles, so a date set on Filter moves all that the creator
            // derives from either.
            creator.m_OutfitFilter = creator.m_ReleaseAfterFilter = Filter;
            creator.m_CharacterPreviewLayer = new SceneObject("Hidden").Add<Layer>();
            // Shirt turns into LongShirt on Tall and Cap stays Cap; a part without an entry, such
            // as Cape, has no counterpart there.
            creator.m_ResourceEquivalenceInfo = new()
            {
                m_Rigs = [new() { m_RigPartInfo = Part("Small") }, new() { m_RigPartInfo = Part("Tall") }],
                m_RigSpecificProperties = [new CharacterPropertyIdentifierInfo { m_Identifier = "favourite" }],
                m_Equivalences = [OnTall("Shirt", "LongShirt"), OnTall("Cap", "Cap")],
            };
        });
    }

    protected CharacterCreatorController Creator { get; }

    protected ReleaseAfterOutfitFilter Filter { get; }

    /// <summary>
    /// Needs an existing preview, as PartsOf does not accept null; call Settle first.
    /// </summary>
    protected string Preview => PartsOf(Creator.CharacterPreview?.Object);

    /// <summary>Every rig in the scene, switched off or not.</summary>
    protected static List<KinloCharacter> Rigs => [.. World.FindAll<KinloCharacter>(includeInactive: true)];

    protected void Open(KinloCharacterDefinition definition)
    {
        Creator.EditCharacter(definition, null);
        Settle();
    }

    /// <summary>Starts a job that the next one has to stop first, so that this cannot end inside its own call.</summary>
    protected void KeepTheFactoryBusy()
    {
        // Opening Tall runs to its end, but the outfit after it is left without Settle, so its job
        // is still pending on return.
        Open(Wearing("Tall"));
        Creator.ApplyOutfit(Plain("hat=Crown"));
    }

    /// <summary>
    /// Twenty frames must cover the slow long shirt as well as a job that has to be stopped first.
    /// </summary>
    protected void Settle() => Host.Step(20);

    /// <summary>
    /// Gives null alike for a missing slot, an empty slot and a part without a colour.
    /// </summary>
    protected string? ColorIn(string slot) =>
        KinloCharacterDefinitionUtil.FindSlot(Creator.CharacterDefinition, slot)?.Part?.Properties?.GetValueOrDefault("colors");

    private static ResourceEquivalenceInfo.ResourceEquivalence OnTall(string part, string counterpart) => new()
    {
        m_ResourceInfo = Part(part),
        m_EquivalenceItems = [new() { m_RigPartInfo = Part("Tall"), m_ResourceInfo = Part(counterpart) }],
    };
}
