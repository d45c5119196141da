using VantoPlayset.Scene.Restoring;

namespace Nestwick.Seesaw;

/// <summary>Restores how the plank lay, or it would come down on the heavy rider's side again and throw the light one.</summary>
public sealed class RestorableSeesaw : RestorableObject
{
    private SeesawDriver? m_Seesaw;

    private SeesawDriver? Seesaw => this.Cached(ref m_Seesaw);

    public override object SaveState() => new RestoreData(Seesaw?.Rotatable.Degrees ?? 0f);

    public override void RestoreState(object? savedData)
    {
        if (savedData is RestoreData data) Seesaw?.LayAt(data.Degrees);
    }

    /// <summary>The plank's record.</summary>
    public sealed record RestoreData(float Degrees);
}
