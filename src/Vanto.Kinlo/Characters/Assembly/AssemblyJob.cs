/*
 * Turns a character record into a rig, or changes a living rig to match one, over a number of
 * frames. Assemble and Retrofit both go through Begin, DropMissingMounts and PostProcess, and
 * differ in how they treat the parts between. Building runs depth first: Build loads a prefab and
 * places it, then AssemblePart fills its slots through Build again. RetrofitPart walks the
 * existing tree instead and turns to FillSlot where the ids differ. The rig can vanish during any
 * wait, so steps test IsAlive again before they touch it. One instance serves one run, because
 * Character and the part count carry over.
 */
using VantoCore.Depth;
using VantoKinlo.Content;
using VantoKinlo.Rigs.PostProcessors;
using VantoKinlo.Utils;
using static VantoKinlo.KinloCharacterDefinition;
using static VantoKinlo.Rigs.KinloCharacterFactory;

namespace VantoKinlo.Rigs;

/// <summary>The steps of one assembly or retrofit. They run inside each other as one routine, so stopping that stops them all.</summary>
/// <remarks>No step waits while a new object lies outside the rig: whenever a job is cancelled, its root holds all it has made.</remarks>
internal sealed class AssemblyJob(KinloCharacterFactory factory, string handle, Options options)
{
    /// <summary>Four times what a fully dressed character has; a damaged record could ask for thousands.</summary>
    private const int MostParts = 128;

    /// <summary>
    /// The factory's Start throws on a null definition before a job exists, so the null-forgiving
    /// mark holds.
    /// </summary>
    private readonly KinloCharacterDefinition m_Definition = options.Definition!;
    /// <summary>
    /// Counts what Build tries to add, including parts that then turn out missing or nested in
    /// themselves. Parts that a retrofit keeps do not pass through Build and are not counted.
    /// </summary>
    private int m_PartCount;

    /// <summary>The rig, once the job has begun; it may be destroyed from outside at any frame.</summary>
    public KinloCharacter? Character { get; private set; }

    public IEnumerator Assemble()
    {
        var root = factory.BaseCharacterTemplate?.Clone() ?? new SceneObject("");
        root.Name = $"KinloCharacter-v{m_Definition.Version}";
        // The job never switches the root on again; whoever receives the finished rig has to.
        root.SetActive(false);
        var layer = root.GetOrAdd<Layer>();
        var character = root.GetOrAdd<KinloCharacter>();
        yield return Begin(character, m_Definition.Properties ?? []);
        var parts = m_Definition.Parts?.ToList() ?? [];
        yield return DropMissingMounts(parts);
        foreach (var part in parts) yield return BuildRootPart(layer, part);
        PostProcess();
    }

    /// <summary>
    /// With A and B on the rig and A and C in the record, A is retrofitted, B discarded and C
    /// built. A rig that is dead at the start leaves Character null, so the factory makes no
    /// callback.
    /// </summary>
    public IEnumerator Retrofit(KinloCharacter character)
    {
        if (!character.IsAlive()) yield break;
        yield return Begin(character, m_Definition.Properties);
        var unbuilt = m_Definition.Parts?.ToList() ?? [];
        yield return DropMissingMounts(unbuilt);
        if (!character.IsAlive()) yield break;
        var layer = character.Object.GetOrAdd<Layer>();
        foreach (var part in GetRootParts(character))
        {
            if (string.IsNullOrEmpty(part.Identifier))
            {
                Log.Warning($"Existing part {part.Object.Name} has no ID; removing it", part);
                part.Discard();
                continue;
            }
            // A part that the filters exclude stays as it is. Its definition remains in the
            // unbuilt list, but Build applies the same filter and adds no second copy.
            if (!IsPartIncluded(part.Identifier, options)) continue;
            if (unbuilt.Find(each => each.Identifier == part.Identifier) is not { } definition)
            {
                part.Discard();
                continue;
            }
            yield return RetrofitPart(part, definition);
            // A definition serves one existing part: a second root part with the same id finds
            // none left and is discarded.
            unbuilt.Remove(definition);
        }
        foreach (var part in unbuilt) yield return BuildRootPart(layer, part);
        PostProcess();
        yield return null;
    }

    /// <summary>
    /// Not an iterator, so all but the property work runs during the call itself. The root is thus
    /// tracked before the first wait, and Cancel can already find it.
    /// </summary>
    private IEnumerator Begin(KinloCharacter character, Dictionary<string, string?>? properties)
    {
        Character = character;
        factory.Track(handle, character.Object);
        character.Properties = properties;
        Preload();
        return KinloPropertyUtil.ApplyInTurn(character.Staying<IKinloCharacterProperty>(), properties);
    }

    /// <summary>The steps ask for one thing at a time, at some frames each; this has all of them on their way at once.</summary>
    private void Preload()
    {
        var parts = m_Definition.Parts?.ToList() ?? [];
        PreloadValues(m_Definition.Properties);
        // The list grows while it is walked, hence an index and not foreach: two root parts with
        // three filled slots between them make it five entries long. The cap also ends the walk
        // when a record contains itself.
        for (var i = 0; i < Math.Min(parts.Count, MostParts); i++)
        {
            KinloAssetCatalog.Preload<SceneObject>(parts[i].Identifier);
            PreloadValues(parts[i].Properties);
            parts.AddRange((parts[i].Slots ?? []).Where(IsSlotDefPartValid).Select(slot => slot.Part!));
        }

        static void PreloadValues(Dictionary<string, string?>? properties)
        {
            foreach (var (_, value) in properties ?? []) KinloAssetCatalog.Preload<IKinloResource>(value);
        }
    }

    private void PostProcess()
    {
        if (Character.OrNull() is not { } character) return;
        foreach (var processor in character.Staying<IKinloCharacterFactoryPostProcessor>())
            Guarded.Run(each => each.OnAssemblyWillComplete(character), processor);
    }

    /// <summary>Puts whoever sits in a mount that cannot be found in its place: a friend without its wheelchair goes on foot.</summary>
    /// <remarks>A mount is known by its one slot, which holds a part with slots of its own.</remarks>
    private IEnumerator DropMissingMounts(List<KinloPartDefinition> roots)
    {
        // A rider that takes its mount's place is not examined as a mount in turn. The swap
        // happens in the caller's copy of the list, so the record keeps its mount.
        for (var i = 0; i < Math.Min(roots.Count, MostParts); i++)
        {
            var mount = roots[i];
            if (mount?.Slots is not [{ Part: { Identifier.Length: > 0, Slots.Count: > 0 } rider }]) continue;
            if (!IsPartIncluded(mount.Identifier, options)) continue;
            var load = new Completion<SceneObject>(done => KinloAssetCatalog.Load(mount.Identifier, done));
            yield return load;
            if (load.Result is not null) continue;
            ReportMissing(mount.Identifier);
            roots[i] = rider;
        }
    }

    private void ReportMissing(string? partId)
    {
        Log.Warning($"Part prefab not found.  Part:{partId}", factory);
        Log.Error($"No part prefab found for partId:{partId}", factory);
    }

    private IEnumerator BuildRootPart(Layer root, KinloPartDefinition definition) => Build(root, definition, template =>
    {
        var instance = template.Clone(root.Transform.Position, root.Transform.Rotation, root.Transform);
        var part = instance.GetOrAddComponentInChildren<KinloPart>(includeInactive: true);
        if (instance.Get<Layer>() is not { } layer) return part;
        part.Layer = layer;
        instance.SetActive(false);
        root.Add(layer);
        instance.SetActive(true);
        return part;
    });

    /// <summary>
    /// The clone has no parent until SetPart, so no yield may come between the two.
    /// </summary>
    private IEnumerator FillSlot(KinloSlot slot, KinloPartDefinition definition) => Build(slot, definition, template =>
    {
        var instance = template.Clone();
        var part = instance.GetOrAddComponentInChildren<KinloPart>(includeInactive: true);
        part.Layer = instance.Get<Layer>();
        instance.SetActive(false);
        slot.SetPart(part);
        instance.SetActive(true);
        return part;
    });

    private IEnumerator Build(Component holder, KinloPartDefinition definition, Func<SceneObject, KinloPart> place)
    {
        var id = definition.Identifier;
        // Admits comes last because it counts: parts that the filters exclude use up none of the
        // limit.
        if (!holder.IsAlive() || !IsPartIncluded(id, options) || !Admits(holder, id)) yield break;
        var load = new Completion<SceneObject>(done => KinloAssetCatalog.Load(id, done));
        yield return load;
        if (load.Result is not { } template) ReportMissing(id);
        else if (holder.IsAlive()) yield return AssemblePart(place(template), definition);
    }

    /// <summary>
    /// The 128th part passes, the 129th is refused with an error, and later ones are refused
    /// silently. A part is also refused below a part with its own id, as in A, B, A; the same id in
    /// two neighbouring slots is fine. This relies on Adopt having set the ids above before any
    /// slot is filled.
    /// </summary>
    private bool Admits(Component holder, string? partId)
    {
        if (++m_PartCount > MostParts)
        {
            if (m_PartCount == MostParts + 1) Log.Error($"A character has more than {MostParts} parts; leaving the rest out", factory);
            return false;
        }
        var isInsideItself = holder is KinloSlot && holder.Object.GetAllInParents<KinloPart>()
            .Exists(above => above.Identifier == partId && above.Character == Character);
        if (isInsideItself) Log.Error($"Part {partId} is in one of its own slots; leaving it out", factory);
        return !isInsideItself;
    }

    private IEnumerator AssemblePart(KinloPart part, KinloPartDefinition definition)
    {
        if (!Adopt(part, definition)) yield break;
        yield return new Completion<KinloPart>(done => part.Assemble(definition, done));
        foreach (var slotDefinition in definition.Slots?.ToArray() ?? [])
        {
            if (!part.IsAlive()) yield break;
            if (FindSlot(part, slotDefinition) is { } slot && IsSlotIncluded(slot.Identifier, options)
                && IsSlotDefPartValid(slotDefinition))
                yield return FillSlot(slot, slotDefinition.Part!);
        }
    }

    /// <summary>
    /// Slots that the record does not name end up empty; those it names are kept, refilled or
    /// emptied one by one.
    /// </summary>
    private IEnumerator RetrofitPart(KinloPart part, KinloPartDefinition definition)
    {
        if (!Adopt(part, definition)) yield break;
        yield return new Completion<KinloPart>(done => part.Retrofit(definition, done));
        var unvisited = part.SlotLookup.Values.ToList();
        foreach (var slotDefinition in definition.Slots?.ToArray() ?? [])
        {
            if (!part.IsAlive())
            {
                Log.Error($"Part {definition.Identifier} destroyed while retrofitting it, handle:{handle}", factory);
                break;
            }
            if (FindSlot(part, slotDefinition) is not { } slot) continue;
            // Done before the filter, so that a named but excluded slot escapes the clearing at
            // the end.
            unvisited.Remove(slot);
            if (!IsSlotIncluded(slot.Identifier, options)) continue;
            // No part in the record empties the slot, and an excluded part leaves it alone. The
            // same id is retrofitted in place; any other is loaded first, so the old part stays if
            // the new prefab is missing.
            if (slotDefinition.Part is not { Identifier.Length: > 0 } wanted) slot.DestroyAllParts();
            else if (!IsPartIncluded(wanted.Identifier, options)) continue;
            else if (slot.ChildPart is { } held && held.Identifier == wanted.Identifier) yield return RetrofitPart(held, wanted);
            else yield return FillSlot(slot, wanted);
        }
        // After the break above, these slots may have gone with their part, hence OrNull.
        foreach (var slot in unvisited) slot.OrNull()?.DestroyAllParts();
    }

    private bool Adopt(KinloPart part, KinloPartDefinition definition)
    {
        part.Identifier = definition.Identifier;
        part.Properties = definition.Properties ?? [];
        return IsPartIncluded(part.Identifier, options);
    }

    private static KinloSlot? FindSlot(KinloPart part, KinloSlotDefinition definition)
    {
        if (definition.Identifier is { } id && part.SlotLookup.TryGetValue(id, out var slot)) return slot;
        Log.Warning($"Slot not found.  Part:{part.Identifier}, Slot:{definition.Identifier}", part);
        return null;
    }
}
