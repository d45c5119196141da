using VantoPlayset.Audio;
using VantoPlayset.Core;

namespace Nestwick.Spots.Vehicles;

/// <summary>Sounds whenever a body passes from one side of it to the other; a move that ends right on the line does not count.</summary>
public sealed class PlaneAudioTrigger : Component
{
    [Authored] internal Moveable? m_Moveable;
    [Authored] internal SceneObject? m_Audio;
    [Authored] internal float m_RolloffDistance = 5f;
    [Authored] internal Vector2 m_RolloffOrigin;
    private Vector2 m_PreviousPosition;

    protected override void OnEnabled()
    {
        if (!m_Moveable.IsAlive()) return;

        m_PreviousPosition = LocalPositionOf(m_Moveable);
        m_Moveable.OnDidMove += OnMove;
    }

    protected override void OnDisabled() => m_Moveable?.OnDidMove -= OnMove;

    private Vector2 LocalPositionOf(Moveable body) => Transform.PointToLocal(body.Position.WithZ(0f)).XY();

    private void OnMove(Moveable body, Vector2 delta)
    {
        var position = LocalPositionOf(body);
        if (position.X * m_PreviousPosition.X < 0f && AudioOnEnable.IsEnabled)
            AudioUtil.PlayFrom(m_Audio, body.Position, m_RolloffOrigin, m_RolloffDistance);
        m_PreviousPosition = position;
    }
}
