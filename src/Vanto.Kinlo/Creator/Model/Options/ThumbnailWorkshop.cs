using VantoKinlo.Creator.Processors;
using VantoKinlo.Creator.Views;
using VantoKinlo.Rigs;

namespace VantoKinlo.Creator.Providers;

/// <summary>
/// Makes the tiles of one option builder: the preview is copied and processed once, and each tile is a copy of that, fitted to a record of
/// its own. It owns all that it makes, wherever a view has put it.
/// </summary>
/// <param name="builder">The component beside the processors, under which tiles wait until they are delivered.</param>
/// <param name="creator">The editing service.</param>
internal sealed class ThumbnailWorkshop(Component builder, ICharacterCreator creator)
{
    /// <summary>A tile takes about a millisecond, and a list asks for all that are in sight at once.</summary>
    private const int FittingsPerFrame = 2;

    private readonly List<ICreatorPreviewProcessor> m_PreviewProcessors = builder.Object.GetAll<ICreatorPreviewProcessor>();
    private readonly List<ICreatorOptionPostProcessor> m_OptionPostProcessors = builder.Object.GetAll<ICreatorOptionPostProcessor>();
    private readonly List<OptionThumbnail> m_Thumbnails = [];
    private readonly Queue<OptionThumbnail> m_Waiting = [];
    private Routine? m_Fittings;

    public ICharacterCreator Creator => creator;

    public SceneObject? ProcessedPreview { get; private set; }

    public KinloCharacterDefinition? ProcessedPreviewDefinition { get; private set; }

    /// <summary>Makes the hidden source of all later tiles; awake, its slots show and hide what the processors leave them.</summary>
    public void CreateProcessedPreview(KinloCharacter previewCharacter, KinloCharacterDefinition previewDefinition, bool awake)
    {
        DestroyProcessedPreview();
        var copy = previewCharacter.Clone(builder.Transform);
        copy.Object.SetActive(awake);
        ProcessedPreview = copy.Object;
        ProcessedPreviewDefinition = new(previewDefinition);
        foreach (var processor in m_PreviewProcessors) processor.OrNull()?.ProcessPreviewCharacter(copy, ProcessedPreviewDefinition);
        copy.Object.SetActive(false);
    }

    public SceneObject? CopyProcessedPreview() => CharacterCreatorUtil.Duplicate(ProcessedPreview, builder.Transform);

    public void ProcessFinalDefinition(KinloCharacterDefinition definition)
    {
        foreach (var processor in m_PreviewProcessors) processor.OrNull()?.ProcessFinalPreviewDefinition(definition);
    }

    public void PostProcess(KinloCharacter character)
    {
        foreach (var processor in m_OptionPostProcessors) processor.OrNull()?.PostProcessCharacterOption(character);
    }

    /// <summary>Takes charge of a request.</summary>
    public OptionThumbnail Begin(int index, OptionCompletion? completed, string suffix = "")
    {
        var thumbnail = new OptionThumbnail(this, index, completed) { Suffix = suffix };
        m_Thumbnails.Add(thumbnail);
        return thumbnail;
    }

    /// <summary>Lets a tile wait for its turn. One that waits already keeps its place, so a spinning wheel starves none.</summary>
    public void Enqueue(OptionThumbnail thumbnail)
    {
        if (!m_Waiting.Contains(thumbnail)) m_Waiting.Enqueue(thumbnail);
        if (m_Fittings is not { IsDone: false }) m_Fittings = builder.StartRoutine(FitInTurn());
    }

    /// <summary>Stops all work and destroys all tiles, also those that a second request has replaced.</summary>
    public void Clear()
    {
        var thumbnails = m_Thumbnails.ToArray();
        m_Thumbnails.Clear();
        m_Waiting.Clear();
        foreach (var thumbnail in thumbnails) thumbnail.Discard();
        DestroyProcessedPreview();
    }

    private IEnumerator FitInTurn()
    {
        while (m_Waiting.Count > 0)
        {
            yield return null;
            for (var i = 0; i < FittingsPerFrame && m_Waiting.TryDequeue(out var next); i++) next.StartFitting();
        }
    }

    private void DestroyProcessedPreview()
    {
        CharacterCreatorUtil.Destroy(ProcessedPreview);
        (ProcessedPreview, ProcessedPreviewDefinition) = (null, null);
    }
}
