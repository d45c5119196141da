namespace VantoApp.Content;

/// <summary>A copy of some of the platform's settings, which a content brings along and the project takes back afterwards.</summary>
/// <typeparam name="T">The snapshot's own class.</typeparam>
public abstract class SettingsSnapshot<T> : Asset where T : SettingsSnapshot<T>, new()
{
    private static readonly PerRun<T?> s_Default = new();

    [Authored] internal ContentInfo? m_ContentInfo;

    private protected static T? Default { get => s_Default.Value.OrNull(); set => s_Default.Value = value; }

    /// <summary>Restores the values that an author starts from.</summary>
    public abstract void Reset();

    /// <summary>Copies the platform's present values into the snapshot.</summary>
    public abstract void Pull();

    /// <summary>Writes the snapshot's values to the platform.</summary>
    public abstract void Push();

    protected override void OnAuthored() => Reset();

    private protected static void CreateDefault()
    {
        if (Default is not null) return;
        Default = new T { Name = $"Default{typeof(T).Name}" };
        Default.Reset();
        Default.Pull();
    }
}
