using VantoPlayset.Core;
using VantoPlayset.Scene.Restoring;

namespace Nestwick.Spots;

/// <summary>Restores how far a wheel was turned, or whoever sat at its foot could come back at the top, half out of view.</summary>
public sealed class RestorableWheel : RestorableObject
{
    private Rotatable? m_Rotatable;

    private Rotatable? Rotatable => this.Cached(ref m_Rotatable);

    public override object SaveState() => new RestoreData(Rotatable?.Degrees ?? 0f);

    public override void RestoreState(object? savedData)
    {
        if (savedData is RestoreData data) Rotatable?.Degrees = data.Degrees;
    }

    /// <summary>A wheel's record.</summary>
    public sealed record RestoreData(float Degrees);
}
