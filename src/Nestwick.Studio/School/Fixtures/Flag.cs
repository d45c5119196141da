using Nestwick.Spots.Flag;
using VantoPlayset.Core;
using VantoPlayset.Spots.Common;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The flag, which a drag or a tap hoists and lowers: the higher it is, the harder it waves.</summary>
internal sealed class Flag : Fixture
{
    protected override void Make()
    {
        var cloth = Art["cloth"];
        var (size, low) = (Pixels(146f, -96f), cloth.Origin with { Y = Pixels(0f, -110f).Y });
        var strip = Layered("Cloth").Now(item => MeshRenderer.AddTo(item, null, new(Shader.Flag)))
            .With<FlagMeshGenerator>(it =>
            {
                (it.Width, it.m_SamplingRate) = (size.X, 64);
                (it.StartHeight, it.EndHeight) = (size.Y, 0.8f * size.Y);
                it.m_Color = Palette.Tomato;
            })
            .With<WavingFlag>();
        var hoist = Layered("Hoist").At(low).Sliding(School, low.Y, cloth.Origin.Y, out var panel).Holding(strip);
        hoist.Handle(School, Rect.Around(new(0.4f * size.X, 0f), size + Pixels(50f, -40f)), panel.Get<Grabbable>()!)
            .Then(_ => panel.Orientation = SlidingPanel.Orientations.Vertical);

        Root.Holding(Shadow(), hoist, Picture(Art["pole"]), Places()).With<SlidingPanelDriver>().With<WavingFlagDriver>(it =>
        {
            it.m_LoweredSettings = new(Amplitude: 0.04f, Wavelength: 2.4f, Velocity: 0.008f);
            it.m_RaisedSettings = new(Amplitude: 0.12f, Wavelength: 1.4f, Velocity: 0.035f);
        });
    }
}
