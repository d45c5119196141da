namespace Chumlo;

/// <summary>The objects that belong to one season.</summary>
public sealed class SeasonObjectPair
{
    /// <summary>The season.</summary>
    [Authored] public Seasons Season;

    /// <summary>Its objects.</summary>
    [Authored] public List<SceneObject?> SeasonObjects = [];

    /// <summary>Shows them.</summary>
    public void Enable() => SeasonObjects.ForEach(item => item.OrNull()?.SetActive(true));

    /// <summary>Hides them.</summary>
    public void Disable() => SeasonObjects.ForEach(item => item.OrNull()?.SetActive(false));
}
