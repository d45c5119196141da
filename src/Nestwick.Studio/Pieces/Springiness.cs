using VantoPlayset.Core;
using VantoPlayset.Rigs;

namespace Nestwick.Studio;

/// <summary>How something gives way when its body changes speed, told by what is seen rather than by masses and energies.</summary>
/// <param name="Period">The frames of one swing there and back.</param>
/// <param name="Damping">The share of its speed that it loses each frame.</param>
/// <param name="Response">The speed, in radians or in its own heights, that it gains from a change of one scene unit a frame.</param>
/// <param name="Limit">About the farthest that it goes, in degrees or as a share of its height.</param>
internal readonly record struct Springiness(float Period, float Damping, float Response, float Limit)
{
    /// <summary>The same for something of a mass: heavy things swing more slowly.</summary>
    public Springiness Weighing(float mass) => this with { Period = Period * MathF.Pow(mass, 0.2f) };

    /// <summary>Lets a part swing about its origin, as if its weight lay at the end of an arm.</summary>
    public Sketch Swing(Sketch part, Vector2 arm, out RotationSpring spring, float restAngle = 0f)
    {
        var (mass, stiffness, limit) = Values(arm.Length());
        var damping = Damping;
        return part.Turned(restAngle)
            .With<Rotatable>(body => (body.m_LocalEndPoint, body.m_Mass) = (arm, mass))
            .With(out spring, it =>
            {
                it.Stiffness = stiffness;
                it.Damping = damping;
                it.RotationLimit = limit;
                it.RestAngle = restAngle;
            })
            .With<RotatingMotionReactor>();
    }

    /// <summary>Gives a spring that has had its values these in their place.</summary>
    public void Retune(RotationSpring spring)
    {
        if (spring.Rotatable is not { } body) return;

        (body.m_Mass, spring.Stiffness, spring.RotationLimit) = Values(body.m_LocalEndPoint.Length());
        spring.Damping = Damping;
    }

    /// <summary>Lets a part that stands on its origin squash and stretch.</summary>
    public Sketch Squash(Sketch part, float height, out StretchSpring spring)
    {
        var (mass, stiffness, limit) = Values(height);
        var damping = Damping;
        return part
            .With<Stretchable>(body => (body.m_UnstretchedSize, body.m_Mass) = (height, mass))
            .With(out spring, it =>
            {
                it.Stiffness = stiffness;
                it.Damping = damping;
                it.StretchLimit = limit * height;
            })
            .With<StretchingMotionReactor>();
    }

    // A spring divides its pull by the mass, but not the energy that it allows.
    private (float Mass, float Stiffness, float Limit) Values(float length)
    {
        var mass = 1f / (length * Response);
        return (mass, mass * MathF.Pow(MathF.Tau / Period, 2f), Limit / MathF.Sqrt(mass));
    }
}
