using VantoAudio;
using VantoEasing;

namespace VantoNavigation;

/// <summary>A fill with a round hole, which closes over the old scene and opens on the next.</summary>
public sealed partial class CircleWipeTransition : CoveringTransition
{
    /// <summary>The guid of the template that <see cref="Create()"/> copies.</summary>
    public const string TemplateGuid = "b93d7f19fc40044f4b753e86bc77755f";

    [Authored] internal SoundClip? m_AudioClipIn;
    [Authored] internal SoundClip? m_AudioClipOut;
    [Authored] internal bool m_ScalePitchWithDuration;
    [Authored] internal float m_Delay;
    [Authored] internal Vector2 m_Focus;
    [Authored] internal Transform? m_CameraTransform;
    [Authored] internal Transform? m_FillTransform;

    private Camera? m_Camera;
    private MeshRenderer? m_FillRenderer;
    private bool m_IsInitialized;

    /// <summary>Raised before the next scene is uncovered, in time to move the focus.</summary>
    public event SceneTransitionEventHandler? WillTransitionIn;

    /// <summary>Raised before the old scene is covered, in time to move the focus.</summary>
    public event SceneTransitionEventHandler? WillTransitionOut;

    /// <summary>The sound of the circle closing in, which is the way out of a scene.</summary>
    public SoundClip? AudioClipIn { get => m_AudioClipIn; set => m_AudioClipIn = value; }

    /// <summary>The sound of the circle opening out, which is the way into a scene.</summary>
    public SoundClip? AudioClipOut { get => m_AudioClipOut; set => m_AudioClipOut = value; }

    /// <summary>Whether the sound is sped up or slowed down to last as long as the wipe.</summary>
    public bool ScalePitchWithDuration { get => m_ScalePitchWithDuration; set => m_ScalePitchWithDuration = value; }

    /// <summary>The seconds before the circle moves.</summary>
    public float Delay { get => m_Delay; set => m_Delay = value; }

    /// <summary>The middle of the circle, in shares of the view.</summary>
    public Vector2 Focus { get => m_Focus; set => m_Focus = value; }

    /// <summary>Makes a copy of the standard wipe.</summary>
    public static CircleWipeTransition Create() => CreateByGuid<CircleWipeTransition>(TemplateGuid);

    /// <summary>The share of the wipe that is done after some seconds.</summary>
    public float GetProgress(float elapsed) => Duration > 0f ? Maths.Clamp01(elapsed / Duration) : 1f;

    public override IEnumerator Run()
    {
        Init();
        Object.SetActive(true);
        m_FillTransform.OrNull()?.LocalPosition = Vector3.UnitZ;
        Show(0f);
        yield return null;

        var (elapsed, hasSounded) = (0f, false);
        do
        {
            if (!hasSounded && elapsed >= Delay) hasSounded = PlaySound();
            elapsed += Step;
            Show(GetProgress(elapsed - Delay));
            yield return null;
        }
        while (elapsed - Delay < Duration);
    }

    public override void OnSceneWillTransitionOut(SceneController? sceneController, SceneTransition? transition) =>
        WillTransitionOut?.Invoke(sceneController, transition);

    public override void OnSceneWillTransitionIn(SceneController? sceneController, SceneTransition? transition)
    {
        base.OnSceneWillTransitionIn(sceneController, transition);
        WillTransitionIn?.Invoke(sceneController, transition);
    }

    protected override void OnStarted() => UpdateFillRenderer();

    private void Init()
    {
        if (m_IsInitialized) return;
        m_IsInitialized = true;
        m_Camera = m_CameraTransform?.Object.Get<Camera>();
        m_FillTransform?.Object.Get<MeshHolder>()?.Mesh = _Mesh.Value;
        m_FillRenderer = m_FillTransform?.Object.Get<MeshRenderer>();
        Transform.LocalPosition = new(0f, 10f, 0f);
    }

    private void Show(float progress)
    {
        if (!m_Camera.IsAlive()) return;
        if (Direction == Directions.Out) UpdateMesh(1f, 0f, Cubic.EaseOut(0f, 1f, progress), Transform, m_Camera, Focus);
        else UpdateMesh(0f, 1f, Cubic.EaseIn(0f, 1f, progress), Transform, m_Camera, Focus);
        UpdateFillRenderer();
    }

    private bool PlaySound()
    {
        var clip = Direction == Directions.Out ? AudioClipIn : AudioClipOut;
        if (!clip.IsAlive() || AudioManager.Instance is not { } audio) return false;
        var player = audio.Play(clip, Transform.Root);
        if (ScalePitchWithDuration && Duration > 0f) player?.Source.Pitch = clip.Seconds / Duration;
        return true;
    }
}
