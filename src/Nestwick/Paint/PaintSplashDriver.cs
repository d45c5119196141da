using VantoCore.Depth;
using VantoPlayset.Effects.Rain;
using VantoPlayset.Spots;

namespace Nestwick.Paint;

/// <summary>Throws rings of paint splats, and flies them until they have shrunk away.</summary>
public sealed class PaintSplashDriver : SplatSource, ISpotDriver
{
    [Authored] internal Rgba[] m_Colors = [];

    public int DriverPriority => 0;

    public void UpdateDriver() => UpdateSplats();

    /// <summary>Throws splats all round a point, each in one of the colours, or white without any.</summary>
    public void CreateBurst(Layer layer, Vector2 center, Vector2 direction)
    {
        for (var i = 0; i < Density; i++)
        {
            var color = m_Colors.Length > 0 ? m_Colors[Dice.Range(0, m_Colors.Length)] : Rgba.White;
            Throw(layer, center.WithZ(layer.Transform.Position.Z), RandomVelocity(i, 360f) + direction * Directionality, color);
        }
    }

    protected override void OnEnabled() => SpotManager.Instance?.AddDriver(this);

    protected override void OnDisabled() => SpotManager.Instance?.RemoveDriver(this);
}
