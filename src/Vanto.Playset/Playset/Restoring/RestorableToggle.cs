using VantoPlayset.Toggles;

namespace VantoPlayset.Scene.Restoring;

/// <summary>Restores which look the toggle on its object showed.</summary>
public sealed class RestorableToggle : RestorableObject
{
    private Toggle? m_Toggle;

    private Toggle? Toggle => this.Cached(ref m_Toggle);

    public override object SaveState() => new RestoreData(Toggle?.ActiveIndex ?? 0);

    public override void RestoreState(object? savedData)
    {
        if (savedData is not RestoreData data || Toggle is not { } toggle) return;

        // A toggle that has not had its first frame yet shows its starting look then.
        toggle.StartingIndex = data.ActiveIndex;
        toggle.SetActiveIndex(data.ActiveIndex, notifyDidToggle: false);
    }

    /// <summary>A toggle's record.</summary>
    public sealed record RestoreData(int ActiveIndex);
}
