using VantoPlayset.Audio;
using VantoPlayset.Core;
using VantoPlayset.Effects;
using VantoPlayset.Proximity;
using VantoPlayset.Spots;
using VantoPlayset.Spots.Toggling;
using VantoPlayset.Toggles;
using VantoSignalFlow;

namespace Nestwick.Studio.Fixtures;

/// <summary>The magic wand. While it is held it sparkles, and whatever charmed thing its star touches changes.</summary>
internal static class Wand
{
    private const string Kind = "MagicWand";
    private const string Spell = "magic";

    /// <summary>The frames for which the star has to be away before the same thing changes again.</summary>
    private const int Cooldown = 30;

    /// <summary>Makes what lets the wand move a toggle on from within a rectangle. It belongs under a fixture that stands still.</summary>
    public static Sketch Charm(Rect area, Toggle toggle) => Thing("Charm").At(area.Center)
        .With(out BoxShape shape, box => (box.Size, box.Enabled) = (area.Size, false))
        .With<ToggleRouting>(it => (it.m_Key, it.m_Toggle) = (Spell, toggle))
        .With(out ToggleRouter router)
        .With(out ToggleOperand operand, it => (it.m_Collider, it.m_Router) = (shape, router))
        .With(out Moveable body)
        .With(out TogglingOperandProximityMapProvider map, it => it.m_Moveable = body)
        .With<TogglingOperandProximityPoint>(it =>
        {
            it.m_Moveable = body;
            it.m_MapProvider = map;
            it.m_ToggleRouterProvider = operand;
        });

    /// <summary>Gives the wand its powers.</summary>
    public static void Enchant(Site school)
    {
        var wand = school.Stock.Template(Kind);
        var held = wand.Sketch.Object.Get<Grabbable>();
        var tip = wand.Foot + new Vector2(0f, PieceKinds.Get(Kind).Drawing.Bounds.YMax * 0.8f);
        school.Rig.Content.With(out TogglingOperandProximityMap charmed);
        var (lamp, stage) = (school.Find<NapLamp>(), school.Find<StageCurtain>());
        lamp.Root.Holding(Charm(lamp.Art.Bounds, lamp.Shades));
        stage.Root.Holding(Charm(Rect.Around(stage.Art.Bounds.Center, stage.Art.Bounds.Size * 0.65f), stage.Sets));

        var dust = NamedEffects.Sparkle.Scaled(0.55f) with { Rate = 14f, Seconds = Effect.UntilStopped };
        var trail = dust.Make(out var sparkles).At(tip).With<ParticlesOnGrab>(it =>
        {
            (it.m_ParallaxParticles, it.Grabbable) = (sparkles, held);
            (it.TriggerOnGrab, it.TriggerOnRelease) = (ParticleSwitch.TriggerType.Play, ParticleSwitch.TriggerType.Stop);
        });
        var flash = NamedEffects.Sparkle.Scaled(1.4f).Make(out var burst).At(tip);

        wand.Sketch.Holding(trail, flash, Thing("Star").At(tip).As(out var star)
            .With(out ToggleNextOperation change)
            .With(out KeyedToggleOperation spell, it => (it.m_ToggleKey, it.m_Operation) = (Spell, change))
            .With(out ContactOperator contact, it => it.m_Operation = spell)
            .With<ContactOperatorRequireGrab>(it => (it.m_Operator, it.m_Grabbable) = (contact, held))
            .With<ContactOperatorCooldown>(it => (it.m_Operator, it.m_DurationInFrames) = (contact, Cooldown))
            .With(out OperatorSearch operators, it => it.m_SearchLocations = [star.Transform])
            .With(out TogglingProximityPointProcessor processor)
            .With(out ProximityObjectsProvider near, it =>
            {
                it.m_ProximityMaps = [charmed];
                it.m_Processor = processor;
                it.m_MaxDistance = 6f;
            })
            .With(out SignalingSpotDriver frame)
            .With(out SignalGate whileHeld, it => (it.m_SignalProvider, it.m_BoolProvider) = (frame, held))
            .With<OperatingStation>(it =>
            {
                it.m_SignalProvider = whileHeld;
                it.m_OperatorProvider = operators;
                it.m_OperandProvider = near;
            })
            .With(out AudioOnForce chime, it => it.m_Audio = school.Sound("Magic"))
            .With<CallOnSignal>(it =>
            {
                it.m_SignalProvider = change;
                it.m_Calls.Store(burst.Play);
                it.m_Calls.Store(chime.PlayAudio);
            }));
    }
}
