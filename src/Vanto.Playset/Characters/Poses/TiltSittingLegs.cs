using VantoPlayset.Core;
using VantoPlayset.Rigs;
using VantoPlayset.Sockets;

namespace VantoPlayset.Pieces;

/// <summary>Splays the legs below it while their character sits, and lets seats freeze and hide them.</summary>
public sealed class TiltSittingLegs : SocketPose
{
    [Authored] internal float m_TiltAngle;
    [Authored] internal Transform?[]? m_LegVisualsRoots;
    private RotationSpring[]? m_Springs;
    private RotatingMotionReactor[]? m_MotionReactors;
    private MeshRenderer[]? m_Renderers;

    /// <summary>Where the legs are drawn; unless set, at and below the object.</summary>
    public Transform?[] LegVisualsRoots
    {
        get => m_LegVisualsRoots is { Length: > 0 } roots ? roots : m_LegVisualsRoots = [Transform];
        set
        {
            if (value != m_LegVisualsRoots) (m_LegVisualsRoots, m_Renderers) = (value, null);
        }
    }

    /// <summary>What draws the legs.</summary>
    public MeshRenderer[] Renderers =>
        m_Renderers ??= [.. LegVisualsRoots.SelectMany(static root => root.OrNull()?.Object.GetAllInChildren<MeshRenderer>() ?? [])];

    /// <summary>The legs' springs.</summary>
    public RotationSpring[] Springs => m_Springs ??= [.. Object.GetAllInChildren<RotationSpring>()];

    /// <summary>What lets the legs swing.</summary>
    public RotatingMotionReactor[] MotionReactors => m_MotionReactors ??= [.. Object.GetAllInChildren<RotatingMotionReactor>()];

    /// <summary>The piece's own legs, if it has any.</summary>
    public static TiltSittingLegs? FindInstance(ISocketable? piece) => Find<TiltSittingLegs>(piece);

    /// <summary>Has each leg rest turned to its own side.</summary>
    public void Tilt()
    {
        if (Piece?.Moveable is not { } body) return;

        foreach (var spring in Springs)
        {
            if (spring.Rotatable is { } leg) spring.RestAngle = leg.Position.X < body.Position.X ? -m_TiltAngle : m_TiltAngle;
        }
    }

    /// <summary>Has the legs rest straight.</summary>
    public void Untilt()
    {
        foreach (var spring in Springs) spring.RestAngle = 0f;
    }

    /// <summary>Puts the legs at rest and keeps them from swinging.</summary>
    public void Lock()
    {
        foreach (var spring in Springs)
        {
            if (spring.Rotatable is { } leg) (leg.AngularVelocity, leg.Degrees) = (0f, spring.RestAngle);
        }

        Switch(MotionReactors, on: false);
    }

    /// <summary>Lets the legs swing again.</summary>
    public void Unlock() => Switch(MotionReactors, on: true);

    /// <summary>Stops drawing the legs.</summary>
    public void Hide() => Switch(Renderers, on: false);

    /// <summary>Draws the legs again.</summary>
    public void Show() => Switch(Renderers, on: true);

    private protected override void Enter() => Tilt();

    private protected override void Leave() => Untilt();

    private static void Switch(ReadOnlySpan<Component> components, bool on)
    {
        foreach (var component in components) component.OrNull()?.Enabled = on;
    }
}
