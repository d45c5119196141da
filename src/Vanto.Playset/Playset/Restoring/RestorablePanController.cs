using VantoPlayset.Panning;
using VantoPlayset.Parallax;

namespace VantoPlayset.Scene.Restoring;

/// <summary>Restores where the view is.</summary>
public sealed class RestorablePanController : RestorableObject
{
    [Authored] internal PanController? m_PanController;

    private ParallaxProjector? Projector => m_PanController.OrNull()?.ParallaxTransform?.Projector;

    public override object SaveState() => new RestoreData(Projector?.ParallaxPosition ?? default);

    public override void RestoreState(object? savedData)
    {
        if (savedData is RestoreData data) Projector?.ParallaxPosition = data.ParallaxPosition;
    }

    protected override void OnAuthored() => m_PanController ??= this.Get<PanController>();

    /// <summary>The view's record.</summary>
    public sealed record RestoreData(Vector2 ParallaxPosition);
}
