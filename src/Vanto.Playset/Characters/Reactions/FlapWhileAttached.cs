using VantoPlayset.Rigs.Bird;
using VantoPlayset.Spots;

namespace VantoPlayset.Pieces;

/// <summary>Keeps a bird's wings flapping while it is in a spot that is routed here.</summary>
public sealed class FlapWhileAttached : Component, ISpotMessageReceiver
{
    [Authored] internal BirdWingFlapper?[] m_Flappers = [];

    /// <summary>The wings.</summary>
    public IReadOnlyList<BirdWingFlapper?> Flappers => m_Flappers;

    /// <summary>Has some wings flap fully.</summary>
    public static void StartFlapping(IReadOnlyList<BirdWingFlapper?> flappers) => Aim(flappers, 1f);

    /// <summary>Lets the flapping of some wings die away.</summary>
    public static void StopFlapping(IReadOnlyList<BirdWingFlapper?> flappers) => Aim(flappers, 0f);

    public void ReceiveMessage(SpotMessage message)
    {
        if (message is AttachedMessage) StartFlapping(m_Flappers);
        else if (message is DetachedMessage) StopFlapping(m_Flappers);
    }

    private static void Aim(IReadOnlyList<BirdWingFlapper?> flappers, float amount)
    {
        for (var i = 0; i < flappers.Count; i++) flappers[i].OrNull()?.TargetAmount = amount;
    }
}
