namespace Engine;

/// <summary>Makes the bytes of content files that belong together. The same content always gives the same bytes.</summary>
/// <remarks>
/// Assets and templates that are only referred to are gathered, each once: into the innermost file that all their users can reach.
/// </remarks>
public sealed class ContentPacker
{
    private readonly Dictionary<Node, (PackedEntry Entry, int Index)> m_Places = [];
    private readonly List<PackedEntry> m_Entries = [];
    private readonly Dictionary<PackedEntry, EntryWriter> m_Writers = [];

    /// <summary>Gathers what the files refer to.</summary>
    /// <exception cref="ContentException">Something cannot be stored, or is out of reach of a file that refers to it.</exception>
    public ContentPacker(params IEnumerable<PackedFile> files)
    {
        foreach (var entry in files.SelectMany(file => file.Entries)) Enlist(entry);
        for (var i = 0; i < m_Entries.Count; i++) m_Writers[m_Entries[i]] = new(m_Entries[i], PlaceOf);

        var housed = new Queue<PackedEntry>(m_Entries.Where(entry => !entry.IsGathered));
        while (housed.TryDequeue(out var user)) HouseLinksOf(user, housed);
        foreach (var gathered in m_Entries.Where(entry => entry.IsGathered).GroupBy(entry => entry.Home))
        {
            foreach (var (number, entry) in gathered.Index()) entry.Path = $"#{number} {entry.Tops[0]}";
        }
    }

    /// <summary>Takes in a text that was changed after the gathering, because it tells of the other files.</summary>
    public void Refresh(TextData text) => m_Writers[m_Places[text].Entry] = new(m_Places[text].Entry, PlaceOf);

    /// <summary>The bytes of one of the files.</summary>
    public byte[] Pack(PackedFile file)
    {
        var entries = m_Entries.Where(entry => entry.Home == file).ToList();
        var paths = entries.SelectMany(entry => new[] { entry.Path, entry.Alias }.Distinct()).Where(path => path.Length > 0);
        if (paths.CountBy(path => path).FirstOrDefault(count => count.Value > 1).Key is { } twice)
            throw new ContentException($"\"{file.Name}\" holds two things at \"{twice}\".");

        var types = new Numbering<(Type Type, bool IsNamed)>();
        var bodies = entries.ConvertAll(entry => m_Writers[entry].Finish(types));
        var bytes = new ByteWriter();
        new ContentIndex(
            file.Name,
            [.. types.Keys.Select(type => StoredType.Of(AuthoredLayout.Of(type.Type), type.IsNamed))],
            [.. entries.Zip(bodies, (entry, body) =>
                new ContentEntry(entry.Path, entry.Alias, entry.Kind, body.Length, Checksum.Of(body)))])
            .Write(bytes);
        foreach (var body in bodies) bytes.Put(body);
        return bytes.Written.ToArray();
    }

    private void Enlist(PackedEntry entry)
    {
        m_Entries.Add(entry);
        foreach (var (index, node) in entry.Nodes().Index())
        {
            if (!m_Places.TryAdd(node, (entry, index)))
                throw new ContentException($"{node} is in both {m_Places[node].Entry} and {entry}.");
        }
    }

    private (PackedEntry, int) PlaceOf(Node node)
    {
        if (m_Places.TryGetValue(node, out var place)) return place;
        if (PackedEntry.OwnerOf(node) is not SceneObject item) Enlist(new(EntryKind.Asset, [node]));
        else if (item.Scene is null) Enlist(new(EntryKind.Template, [item.Transform.Top.Object]));
        else throw new ContentException($"It refers to {node}, which is in a running scene. Build it asleep.");
        return m_Places[node];
    }

    private void HouseLinksOf(PackedEntry user, Queue<PackedEntry> moved)
    {
        foreach (var link in m_Writers[user].Links)
        {
            if (user.Home is not { } home || home.Reach.Contains(link.Home)) continue;
            var shared = link.Home is null ? home : home.Reach.Intersect(link.Home.Reach).FirstOrDefault();
            if (!link.IsGathered || shared is null)
                throw new ContentException($"{user} in \"{home.Name}\" refers to {link} in \"{link.Home?.Name}\", out of its reach.");
            link.Home = shared;
            moved.Enqueue(link);
        }
    }
}
