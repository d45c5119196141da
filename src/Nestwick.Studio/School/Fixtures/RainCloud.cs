using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Effects.Rain;
using VantoPlayset.Spots.Common;
using VantoSignalFlow;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The cloud that rains while it is held and a little longer, and can be pushed from the garden bed to the cake.</summary>
internal sealed class RainCloud : Fixture
{
    private const float SecondsMore = 3f;

    /// <summary>From left to right, in pixels; no two drip in step.</summary>
    private static readonly (float X, float Seconds)[] s_Spouts = [(-72f, 0.23f), (-36f, 0.19f), (0f, 0.29f), (36f, 0.17f), (72f, 0.26f)];

    private readonly Sketch m_Cloud = Layered("Cloud");

    /// <summary>Where the water comes from.</summary>
    public Transform Source => m_Cloud.Object.Transform;

    /// <summary>A flag that holds while it rains.</summary>
    public Component IsRaining { get; private set; } = null!;

    public override void Connect()
    {
        var (bed, cake) = (School.Find<GardenBed>(), School.Find<BirthdayCake>());
        var (ground, pool) = Watering.Ground(School, "Rain", bed.Foot.Y + Pixels(0f, -56f).Y, dropSize: 0.9f);
        var spouts = s_Spouts.Select(spout =>
        {
            m_Cloud.Holding(Thing("Spout").At(Art.Point("socket", "rain") + Pixels(spout.X, 0f)).With(out RaindropEmitter emitter, it =>
            {
                (it.m_Source, it.m_Destination) = (pool, ground);
                (it.m_Interval, it.m_InitialPhase) = (spout.Seconds, 0.2f / spout.Seconds % 1f);
                it.Color = Palette.Blue;
            }));
            return (Action)emitter.UpdateEmitter;
        });
        m_Cloud.CallingWhile(IsRaining, [.. spouts]).With<SlidingPanel>(it =>
        {
            (it.m_StopA, it.m_StopB) = (bed.Foot.X - Foot.X - 1.5f, cake.Foot.X - Foot.X + 1f);
            (it.m_Friction, it.m_DragStiffness) = (0.12f, 0.4f);

            // A tap makes it rain, and must not send it off.
            it.m_TapStrength = -1f;
        });
    }

    protected override void Make()
    {
        var cloud = Art["cloud"].Centered();
        var loop = Soundscape.Loop("RainLoop", PanRig.View.X, volume: 0f);

        // Three drops hang from it to tell what it does, and make way for the real ones.
        var hanging = Picture(Art["drops"]);
        m_Cloud.With<Moveable>().With(out Grabbable hold).Handle(School, Art.Bounds, hold)
            .Holding(
                Picture(cloud).Ducking(School, cloud.Bounds, out _).Sounding(School.Sound("Splash")),
                hanging,
                loop,
                Rigging.Lingering("Raining", hold, (int)(60f * SecondsMore), out var isRaining))
            .With(out BoolInverter isDry, it => it.m_BoolProvider = isRaining)
            .EnablingWhile(isDry, hanging.Object.Get<MeshRenderer>()!)
            .With<AudioOnGrab>(it =>
            {
                (it.Grabbable, it.m_GrabbedAudioLoop) = (hold, loop.Object.Get<MusicOnEnable>());

                // Shorter than a tap, after which it dies away from as loud as it has become.
                it.m_FadeInDuration = 0.03f;
                it.m_FadeOutDuration = SecondsMore + 1f;
            });
        Root.With<SlidingPanelDriver>().Holding(m_Cloud);
        IsRaining = isRaining;
    }
}
