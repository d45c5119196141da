using VantoApp;

namespace Standalone.Title.Effect;

/// <summary>Fills the half second in which the title's music fades: a welcome appears, and the camera moves in on it.</summary>
public sealed class DoorwayWelcome : Component
{
    [Authored] internal SceneObject? m_Welcome;
    [Authored] internal Camera? m_Camera;

    /// <summary>The middle and the half height of the view at the end of the move.</summary>
    [Authored] internal Vector2 m_CloseUpCenter;
    [Authored] internal float m_CloseUpHalfHeight;
    [Authored] internal float m_Seconds;

    private TitleSceneController? m_Title;
    private (Vector2 Center, float HalfHeight) m_WideShot;
    private float m_Elapsed;

    protected override void OnCreated()
    {
        if (m_Camera is { } camera) m_WideShot = (camera.Transform.LocalXY, camera.HalfHeight);
    }

    // After the routines, so that the welcome stands in the very frame in which the overlay's button has gone.
    protected override void OnAfterUpdate()
    {
        var isLeaving = this.CachedInParents(ref m_Title) is { IsLeaving: true };
        m_Elapsed = isLeaving ? m_Elapsed + FrameClock.Delta : 0f;
        m_Welcome?.SetActive(isLeaving);

        var share = Maths.SmoothStep(0f, 1f, Maths.InverseLerp(0f, m_Seconds, m_Elapsed));
        m_Camera?.Transform.LocalXY = Vector2.Lerp(m_WideShot.Center, m_CloseUpCenter, share);
        m_Camera?.HalfHeight = Maths.Lerp(m_WideShot.HalfHeight, m_CloseUpHalfHeight, share);
    }
}
