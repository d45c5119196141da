using VantoKinlo.Creator.Views;
using VantoKinlo.Rigs;

namespace VantoKinlo.Creator.Providers;

/// <summary>The tile of one request. Whenever it is refitted or dropped, the request is answered exactly once.</summary>
internal sealed class OptionThumbnail(ThumbnailWorkshop workshop, int index, KinloCharacter character, OptionCompletion? completed)
{
    private bool m_IsDue = true;

    public int OutfitIndex => index;

    public KinloCharacter KinloCharacter => character;

    /// <summary>The record that the tile was last fitted to; null for a picture that stands in for a character.</summary>
    public KinloCharacterDefinition? CharacterDefinition { get; private set; }

    private string? ActiveAssemblyHandle { get; set; }

    /// <summary>Fits the tile to a record, taking over from a fitting that is still under way.</summary>
    public void Retrofit(KinloCharacterDefinition definition, Action<int>? wasUpdated = null)
    {
        if (!character.IsAlive()) return;
        var previous = ActiveAssemblyHandle;
        ActiveAssemblyHandle = null;
        CharacterDefinition = definition;
        workshop.ProcessFinalDefinition(definition);
        workshop.Creator.CharacterFactory.Retrofit(character, new KinloCharacterFactory.Options
        {
            Definition = definition,
            PreviousHandle = previous,
            HandleAssigned = handle => ActiveAssemblyHandle = handle,
            Assembled = (_, _) =>
            {
                ActiveAssemblyHandle = null;
                workshop.PostProcess(character);
                Deliver();
                wasUpdated?.Invoke(index);
            },
        });
    }

    /// <summary>Hands the tile over, switched off, and then switches it on.</summary>
    public void Deliver()
    {
        if (Answer(character.Object)) character.Object.SetActive(true);
    }

    public void Discard()
    {
        if (ActiveAssemblyHandle is { } handle) workshop.Creator.CharacterFactory.Cancel(handle, true);
        ActiveAssemblyHandle = null;
        Answer(null);
        CharacterCreatorUtil.Destroy(character.Object);
    }

    private bool Answer(SceneObject? tile)
    {
        if (!m_IsDue) return false;
        m_IsDue = false;
        completed?.Invoke(index, tile);
        return true;
    }
}
