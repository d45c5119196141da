namespace VantoDebug;

public sealed partial class DevUI
{
    private const string GroupsKey = "DevUI.ConsoleMessageGroups";

    private readonly List<ConsoleMessageGroup> m_Groups = [];

    /// <summary>The groups by their order; the first takes the messages that no other does.</summary>
    public IReadOnlyList<ConsoleMessageGroup> ConsoleMessageGroups => m_Groups;

    /// <summary>Registers a group and returns a new object to log its messages with, which the caller keeps.</summary>
    public SceneObject AddConsoleMessageGroup(string name, int order = 0)
    {
        var context = new SceneObject($"AutoGroupContext-{name}", Transform);
        AddConsoleMessageGroup(name, context, order);
        return context;
    }

    /// <summary>Lets the messages logged with a context belong to a group; the order counts only if the group is new.</summary>
    public void AddConsoleMessageGroup(string name, object? context, int order = 0)
    {
        if (FindGroup(name) is not { } group)
        {
            Register(group = new() { m_Name = name, m_Order = order });
            SaveConsoleMessageGroups();
        }

        if (context.IsAlive() && group != m_Groups[0]) group.AddContext(context);
    }

    /// <summary>Sets which messages of a group are toasts, for this run and later ones.</summary>
    public void SetToastLevel(ConsoleMessageGroup group, ConsoleMessageLevel level)
    {
        group.m_ToastLevel = level;
        Settings.ToastGroupPopups[group].SelectedIndex = (int)level;
        SaveConsoleMessageGroups();
    }

    /// <summary>Forgets the stored groups; those of this run stay.</summary>
    public void EraseConsoleMessageGroups() => Preferences.Delete(GroupsKey);

    /// <summary>Whether a group of the message admits it or, if it has none, the first group does.</summary>
    public bool IsToastable(ConsoleMessage message)
    {
        var (level, context, isGrouped) = (LevelOf(message.LogType), message.Context, false);
        for (var i = 1; context is not null && i < m_Groups.Count; i++)
        {
            if (!m_Groups[i].IncludesContext(context)) continue;
            if (m_Groups[i].m_ToastLevel >= level) return true;
            isGrouped = true;
        }

        return !isGrouped && m_Groups[0].m_ToastLevel >= level;
    }

    private static ConsoleMessageLevel LevelOf(LogType type) => type switch
    {
        LogType.Assert or LogType.Exception => ConsoleMessageLevel.Exceptions,
        LogType.Error => ConsoleMessageLevel.Errors,
        LogType.Warning => ConsoleMessageLevel.Warnings,
        LogType.Log => ConsoleMessageLevel.Messages,
        _ => ConsoleMessageLevel.None,
    };

    private ConsoleMessageGroup? FindGroup(string name) => m_Groups.Find(group => group.m_Name == name);

    private void Register(ConsoleMessageGroup group)
    {
        Settings.AddToastPopup(group);
        m_Groups.Add(group);
        m_Groups.Sort(static (a, b) => a.m_Order == b.m_Order
            ? StringComparer.InvariantCulture.Compare(a.m_Name, b.m_Name)
            : a.m_Order.CompareTo(b.m_Order));
    }

    private void LoadConsoleMessageGroups()
    {
        if (!Preferences.Has(GroupsKey) || !PlainJson.TryRead(Preferences.GetText(GroupsKey), out StoredGroups stored)) return;
        foreach (var group in stored.Groups ?? [])
        {
            if (group?.m_Name is { } name && FindGroup(name) is null) Register(group);
        }
    }

    private void SaveConsoleMessageGroups() => Preferences.SetText(GroupsKey, PlainJson.Write(new StoredGroups { Groups = [.. m_Groups] }));

    private struct StoredGroups
    {
        public ConsoleMessageGroup?[]? Groups;
    }
}
