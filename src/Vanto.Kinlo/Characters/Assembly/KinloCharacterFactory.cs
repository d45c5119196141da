using VantoKinlo.Content;
using VantoKinlo.Utils;
using VantoKinlo.Utils.Routines;
using static VantoKinlo.KinloCharacterDefinition;

namespace VantoKinlo.Rigs;

/// <summary>Builds rigs from records, and rebuilds them, in jobs that take some frames and can be cancelled by their handles.</summary>
public sealed class KinloCharacterFactory : Component
{
    private const string CloneSuffix = "(Clone)";

    [Authored] internal Node?[] m_RemappingCatalogs = [];
    [Authored] internal SceneObject? m_BaseCharacterTemplate;
    [Authored] internal string? m_TestCharacterDefinition;
    private readonly Dictionary<string, SceneObject> m_ActiveAssemblyObjects = [];
    private readonly HashSet<string> m_RunningHandles = [];
    private int m_HandleCounter;

    /// <summary>The catalogs that are asked while the factory is on.</summary>
    public IReadOnlyList<Node?> RemappingCatalogs => m_RemappingCatalogs;

    /// <summary>What the root of each new rig is a copy of.</summary>
    public SceneObject? BaseCharacterTemplate => m_BaseCharacterTemplate.OrNull();

    /// <summary>The record, as text, of the developer's test character.</summary>
    public string? TestCharacterDefinition => m_TestCharacterDefinition;

    /// <summary>The root that each running job builds on, by its handle.</summary>
    public IReadOnlyDictionary<string, SceneObject> ActiveAssemblyObjects => m_ActiveAssemblyObjects;

    /// <summary>The parts of a rig that are in no other part.</summary>
    public static List<KinloPart> GetRootParts(KinloCharacter character) => character.Own<KinloPart, KinloCharacter>().FindAll(part =>
        !part.IsDoomed() && (part.Object == character.Object || part.Transform.Parent.NearestUntil<KinloPart, KinloCharacter>() is null));

    /// <summary>The first part of a rig with an id.</summary>
    public static KinloPart? GetPart(KinloCharacter character, string? partId) =>
        character.Own<KinloPart, KinloCharacter>().Find(part => part.Identifier == partId);

    /// <summary>The first slot of a rig with an id.</summary>
    public static KinloSlot? GetSlot(KinloCharacter character, string? slotId) =>
        character.Own<KinloSlot, KinloCharacter>().Find(slot => slot.Identifier == slotId);

    /// <summary>An object's name, without the ending that marks a copy.</summary>
    public static string GetCleanName(SceneObject? item) =>
        !item.IsAlive() ? "<null>"
            : item.Name.EndsWith(CloneSuffix, StringComparison.Ordinal) ? item.Name[..^CloneSuffix.Length].TrimEnd() : item.Name;

    /// <summary>Whether the filters let a slot be filled.</summary>
    public static bool IsSlotIncluded(string? slotId, Options options) => Passes(slotId, options.SlotsToAllow, options.SlotsToIgnore);

    /// <summary>Whether the filters let a part be built.</summary>
    public static bool IsPartIncluded(string? partId, Options options) => Passes(partId, options.PartsToAllow, options.PartsToIgnore);

    /// <summary>Whether a slot of a record names a part.</summary>
    public static bool IsSlotDefPartValid(KinloSlotDefinition? slotDefinition) => slotDefinition is { Part.Identifier.Length: > 0 };

    /// <summary>Begins to build a new rig, which arrives switched off at the top level of the scene.</summary>
    public void Assemble(Options options) => Start(options, job => job.Assemble());

    /// <inheritdoc cref="Assemble(Options)"/>
    public void Assemble(KinloCharacterDefinition definition, Action<KinloCharacterDefinition, KinloCharacter>? assembled) =>
        Assemble(definition, null, assembled);

    /// <inheritdoc cref="Assemble(Options)"/>
    public void Assemble(
        KinloCharacterDefinition definition, Action<string>? setHandle, Action<KinloCharacterDefinition, KinloCharacter>? assembled) =>
        Assemble(new Options { Definition = definition, HandleAssigned = setHandle, Assembled = assembled });

    /// <summary>Begins to rebuild a rig to another record, keeping every part whose id stays in its place.</summary>
    public void Retrofit(KinloCharacter character, Options options) => Start(options, job => job.Retrofit(character));

    /// <inheritdoc cref="Retrofit(KinloCharacter, Options)"/>
    public void Retrofit(
        KinloCharacter character, KinloCharacterDefinition newDefinition, Action<KinloCharacterDefinition, KinloCharacter>? retrofitted) =>
        Retrofit(character, newDefinition, null, retrofitted);

    /// <inheritdoc cref="Retrofit(KinloCharacter, Options)"/>
    public void Retrofit(
        KinloCharacter character, KinloCharacterDefinition newDefinition, Action<string>? setHandle,
        Action<KinloCharacterDefinition, KinloCharacter>? retrofitted) =>
        Retrofit(character, new Options { Definition = newDefinition, HandleAssigned = setHandle, Assembled = retrofitted });

    /// <summary>Stops a job, which then never calls back; with <paramref name="destroy"/>, the rig that it works on goes too.</summary>
    public void Cancel(string? handle, bool destroy)
    {
        if (handle is null) return;
        m_RunningHandles.Remove(handle);
        RoutineRunner.Instance.StopGroupedRoutine(handle);
        if (m_ActiveAssemblyObjects.Remove(handle, out var root) && destroy) root.Destroy();
    }

    /// <summary>A handle that no job has had.</summary>
    public string GetNextHandle() => $"{Object.Id}_{++m_HandleCounter}";

    /// <summary>Assembles the developer's test character.</summary>
    public void TestAssemble(Action<KinloCharacterDefinition, KinloCharacter>? assembled) =>
        Assemble(FromJson(m_TestCharacterDefinition ?? ""), assembled);

    /// <summary>Assembles the developer's test character, and hangs it below the factory.</summary>
    public void CreateTestCharacter() => TestAssemble((_, character) =>
    {
        if (!character.IsAlive())
        {
            Log.Error("Failed to deserialize", this);
            return;
        }
        character.Object.Name = "Test Deserialized Character";
        character.Transform.SetParent(Transform);
    });

    internal void Track(string handle, SceneObject root) => m_ActiveAssemblyObjects[handle] = root;

    protected override void OnEnabled()
    {
        foreach (var catalog in m_RemappingCatalogs) KinloAssetCatalog.AddCatalog(catalog.As<IKinloAssetCatalog>());
    }

    protected override void OnDisabled()
    {
        foreach (var handle in m_RunningHandles) RoutineRunner.Instance.StopGroupedRoutine(handle);
        m_RunningHandles.Clear();
        foreach (var catalog in m_RemappingCatalogs) KinloAssetCatalog.RemoveCatalog(catalog as IKinloAssetCatalog);
    }

    private static bool Passes(string? id, ISet<string>? allowed, ISet<string>? ignored) =>
        allowed is { Count: > 0 } ? id is not null && allowed.Contains(id) : id is null || ignored?.Contains(id) != true;

    private void Start(Options options, Func<AssemblyJob, IEnumerator> work)
    {
        ArgumentNullException.ThrowIfNull(options.Definition);
        var handle = GetNextHandle();
        m_RunningHandles.Add(handle);
        RoutineRunner.Instance.StartGroupedRoutine(handle, Run(handle, options, work));
    }

    private IEnumerator Run(string handle, Options options, Func<AssemblyJob, IEnumerator> work)
    {
        options.HandleAssigned?.Invoke(handle);
        if (!string.IsNullOrEmpty(options.PreviousHandle))
        {
            Cancel(options.PreviousHandle, options.ShouldDestroyPreviousHandle);
            yield return null;
        }
        var job = new AssemblyJob(this, handle, options);
        yield return work(job);

        // Forgotten first: the caller may cancel by this handle from inside its callback, and must not lose the finished rig.
        m_RunningHandles.Remove(handle);
        m_ActiveAssemblyObjects.Remove(handle);
        if (job.Character.IsAlive()) options.Assembled?.Invoke(options.Definition!, job.Character);
    }

    /// <summary>What a job builds, and whom it tells.</summary>
    public record struct Options
    {
        /// <summary>What to build.</summary>
        public KinloCharacterDefinition? Definition { get; set; }

        /// <summary>Called with the finished rig, in which parts that could not be found are missing.</summary>
        public Action<KinloCharacterDefinition, KinloCharacter>? Assembled { get; set; }

        /// <summary>An earlier job to cancel first, which costs a frame.</summary>
        public string? PreviousHandle { get; set; }

        /// <summary>Whether the rig of that job goes with it.</summary>
        public bool ShouldDestroyPreviousHandle { get; set; }

        /// <summary>Told the new job's handle, inside the call that starts it.</summary>
        public Action<string>? HandleAssigned { get; set; }

        /// <summary>The only slots to fill, unless it is empty.</summary>
        public ISet<string>? SlotsToAllow { get; set; }

        /// <summary>Slots to leave alone, unless some are allowed.</summary>
        public ISet<string>? SlotsToIgnore { get; set; }

        /// <summary>The only parts to build, unless it is empty.</summary>
        public ISet<string>? PartsToAllow { get; set; }

        /// <summary>Parts to leave alone, unless some are allowed.</summary>
        public ISet<string>? PartsToIgnore { get; set; }
    }
}
