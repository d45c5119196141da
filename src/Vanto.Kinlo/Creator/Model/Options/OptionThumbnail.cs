using VantoKinlo.Creator.Views;
using VantoKinlo.Rigs;

namespace VantoKinlo.Creator.Providers;

/// <summary>The tile of one request. Whenever it is refitted or dropped, the request is answered exactly once.</summary>
internal sealed class OptionThumbnail(ThumbnailWorkshop workshop, int index, OptionCompletion? completed)
{
    private SceneObject? m_Tile;
    private Action<int>? m_WasUpdated;
    private bool m_IsDue = true;

    /// <summary>The record that the tile is to show; null for a picture that stands in for a character.</summary>
    public KinloCharacterDefinition? CharacterDefinition { get; private set; }

    /// <summary>What is added to the name of the tile's object.</summary>
    public string Suffix { get; init; } = "";

    private string? ActiveAssemblyHandle { get; set; }

    /// <summary>Answers at once with a picture.</summary>
    public void Impersonate(SceneObject picture)
    {
        m_Tile = picture;
        picture.GetOrAdd<KinloCharacter>();
        picture.SetActive(false);
        Deliver(picture);
    }

    /// <summary>Has the tile fitted to a record when its turn comes, in place of a fitting that is still under way.</summary>
    public void Retrofit(KinloCharacterDefinition definition, Action<int>? wasUpdated = null)
    {
        Cancel();
        (CharacterDefinition, m_WasUpdated) = (definition, wasUpdated);
        workshop.ProcessFinalDefinition(definition);
        workshop.Enqueue(this);
    }

    /// <summary>Its turn has come.</summary>
    public void StartFitting()
    {
        if (m_Tile is null && (m_Tile = workshop.CopyProcessedPreview()) is not null) m_Tile.Name += Suffix;
        if (m_Tile.OrNull()?.Get<KinloCharacter>() is not { } character) return;
        workshop.Creator.CharacterFactory.Retrofit(character, CharacterDefinition!, handle => ActiveAssemblyHandle = handle, (_, _) =>
        {
            ActiveAssemblyHandle = null;
            workshop.PostProcess(character);
            Deliver(character.Object);
            m_WasUpdated?.Invoke(index);
        });
    }

    public void Discard()
    {
        Cancel();
        Answer(null);
        CharacterCreatorUtil.Destroy(m_Tile);
    }

    private void Cancel()
    {
        if (ActiveAssemblyHandle is { } handle) workshop.Creator.CharacterFactory.Cancel(handle, false);
        ActiveAssemblyHandle = null;
    }

    /// <summary>Hands the tile over, switched off, and then switches it on.</summary>
    private void Deliver(SceneObject tile)
    {
        if (Answer(tile)) tile.SetActive(true);
    }

    private bool Answer(SceneObject? tile)
    {
        if (!m_IsDue) return false;
        m_IsDue = false;
        completed?.Invoke(index, tile);
        return true;
    }
}
