using VantoUtils;

namespace VantoPlayset.Panning;

/// <summary>Runs skies through their colours as the view goes from the left end of the content to the right.</summary>
public sealed class PanGradientController : Component
{
    [Authored] internal PanDragger? m_PanDragger;
    [Authored] internal PanBounds? m_PanBounds;
    [Authored] internal List<SkyGradient?> m_GradientList = [];

    protected override void OnFrame()
    {
        if (m_PanDragger.OrNull()?.Moveable is not { } content || !m_PanBounds.IsAlive()) return;
        var progress = Maths.InverseLerp(m_PanBounds.MarginRight.X, m_PanBounds.MarginLeft.X, content.Position.X);
        foreach (var gradient in m_GradientList) gradient.OrNull()?.Progress = progress;
    }
}
