using Nestwick.Time;
using VantoSignalFlow;
using static Nestwick.Studio.SchoolParts;

namespace Nestwick.Studio.Fixtures;

/// <summary>The switch that brings dusk and a lullaby to the nap room, whatever the time outdoors.</summary>
internal sealed class LightSwitch : Fixture
{
    private Sketch m_NightFace = null!;

    /// <summary>A panel that is shut already has to dull the lullaby as it begins.</summary>
    public override void Connect() => m_NightFace
        .With(out CallOnSignal call, it => it.m_Calls.Store(School.Find<NapPanel>().Muffler.ApplySoundEffect))
        .With<SignalOnEnable>(dusk => call.m_SignalProvider = dusk);

    protected override void Make()
    {
        // The room's wall, furniture and sound hang in different layers, and no other room has a time of its own.
        School.Rig.Content.With<LocalTimeStateManager>();
        School.Rooms.WallOf(Room).DimAtNapTime();

        m_NightFace = Picture(Art["face-night"]).Announced(School.Sound("LightOff"));
        var dayFace = Picture(Art["face-day"]).Announced(School.Sound("LightOn"));
        Root.Holding(Picture(Art["plate"]), Rigging.Looks("Face", out var face, dayFace, m_NightFace))
            .Ducking(School, Rect.Around(Art.Bounds.Center, Pixels(124f, -140f)), out _)
            .With<LocalTimeStateToggle>(it => it.m_Toggle = face);
    }
}
