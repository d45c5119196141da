using VantoAudio;
using VantoPlayset.Core;
using VantoPlayset.Pieces;
using VantoPlayset.Rigs;
using VantoPlayset.Rigs.Bird;
using VantoPlayset.Spots.Air;
using VantoPlayset.Walking;

namespace Nestwick.Studio.Specials;

/// <summary>How a character moves while it is carried, thrown or slides.</summary>
internal static class Gaits
{
    /// <summary>Flaps in the hand and in the air.</summary>
    public static void Wings(CharacterTemplate who) => Flap(who, frames: 12);

    /// <summary>Does the same twice as fast.</summary>
    public static void QuickWings(CharacterTemplate who) => Flap(who, frames: 7);

    /// <summary>Rocks far from side to side.</summary>
    public static void Waddles(CharacterTemplate who) => who.Sketch.Then(_ =>
    {
        who.Waddle.m_Amplitude = 12f;
        (Feel.CastLean with { Period = 20f, Limit = 14f }).Retune(who.Trunk.Lean);
    });

    /// <summary>Squashes at each step, and lands heavily.</summary>
    public static void Stomps(CharacterTemplate who) => who.Walk
        .Add<StretchCycle>(out _, it => (it.m_Spring, it.m_Amplitude) = (who.Trunk.Squash, 0.18f), speed: 2f)
        .Then(_ => who.Recoil.m_Strength = 0.5f);

    /// <summary>Paddles with the flippers at the end of its tail.</summary>
    public static void Paddles(CharacterTemplate who)
    {
        var walk = new Walk(who, who.Trunk.Sketch);
        foreach (var leg in who.Limbs.Of("leg")) walk.Swing(who.Limbs.Spring(leg), 25f, Limbs.Outwards(leg) > 0f, speed: 2f);
    }

    /// <summary>Lifts its feet in quick small steps.</summary>
    public static void Patters(CharacterTemplate who)
    {
        const float Lift = 0.08f;
        var walk = new Walk(who, who.Limbs["Legs"]);
        foreach (var leg in who.Limbs.Of("leg"))
        {
            // From the bottom of the wave, so that no foot goes below the ground.
            who.Limbs[leg].With(out Moveable foot);
            walk.Add<PositionCycle>(out _, it =>
                {
                    it.m_Moveable = foot;
                    (it.m_Amplitude, it.m_PhaseOffset) = (Lift, -0.25f);
                }, Limbs.Outwards(leg) > 0f, speed: 2f)
                .At(who.Kind.Drawing[leg].Pivot + new Vector2(0f, Lift));
        }
    }

    /// <summary>Stalks on long legs with knees, which it bends to sit, and its steps are heard.</summary>
    public static void Stalks(CharacterTemplate who)
    {
        var (walk, steps) = (new Walk(who, who.Limbs["Legs"]), who.Workshop.Sounds.Named("FootstepSoft"));
        var sensors = new[] { "left", "right" }.Select(side => StalkingLeg(who, walk, side)).ToArray();
        who.Limbs["Legs"].With<FootfallAudio>(it =>
        {
            (it.m_Sensors, it.m_Audio) = (sensors, steps.Get<AudioSetElementCollection>());
            (it.m_InputSpeedRange, it.m_OutputVolumeRange) = (new(0f, 0.15f), new(0.3f, 1f));
        });
        who.Limbs["Legs"].With<BendSittingKnees>(it => (it.m_Steps, it.m_Lift) = (walk.Frame, 1.4f));
    }

    private static FootfallSensor StalkingLeg(CharacterTemplate who, Walk walk, string side)
    {
        var (thigh, shin) = (who.Limbs[$"leg-{side}"], who.Limbs[$"shin-{side}"]);
        var (hip, knee) = (who.Kind.Drawing[$"leg-{side}"].Pivot, who.Kind.Drawing[$"shin-{side}"].Pivot);
        var (sole, reach) = (hip with { Y = 0f }, new Vector2(0.45f, 0.35f));
        who.Limbs.JointAbove($"leg-{side}", $"hip-{side}").With(out IKLeg leg, it =>
        {
            (it.Thigh, it.Shin) = (Bone(thigh, knee - hip), Bone(shin, sole - knee));
            it.m_LocalEndPoint = sole - hip;
        });

        // At rest the foot aims a little below the ground, or the knees would bend with every breath.
        walk.Add<IKLegCycle>(out _, it => (it.m_Leg, it.m_Amplitude) = (leg, reach), side == "right")
            .At(sole.X, reach.Y - 0.07f * hip.Y);
        who.Limbs["Legs"].Holding(Thing("Ground").At(sole.X, 0.1f)
            .With(out FootfallSensor sensor, it => (it.m_Leg, it.ArmedHeight) = (leg, 0.15f)));
        return sensor;
    }

    // A leg that is posed by its foot must not dangle as well.
    private static Rotatable? Bone(Sketch limb, Vector2 end)
    {
        limb.Object.Get<PartDriver>()?.DestroyNow();
        limb.Object.Get<RotatingMotionReactor>()?.DestroyNow();
        limb.Object.Get<RotationSpring>()?.DestroyNow();
        var bone = limb.Object.Get<Rotatable>();
        bone?.m_LocalEndPoint = end;
        return bone;
    }

    // On a joint of its own, since a flapper overwrites the angle of a sprung one.
    private static void Flap(CharacterTemplate who, int frames)
    {
        var wings = who.Limbs.Of("arm").ToList().Select(arm =>
        {
            who.Limbs.JointAbove(arm, arm.Replace("arm", "wing")).With<Rotatable>()
                .With(out BirdWingFlapper wing, it =>
                {
                    (it.Range, it.Period) = (28f, frames);
                    (it.AmountResponse, it.IsInverted) = (0.15f, Limbs.Outwards(arm) < 0f);
                })
                .With<BirdWingDriver>(driver => driver.DriverPriority = Trunk.Priority);
            return wing;
        }).ToArray();
        who.Sketch.With(out FlapWhileAttached flapping, it => it.m_Flappers = wings);
        who.Route<AirSpot>(flapping);
    }
}
