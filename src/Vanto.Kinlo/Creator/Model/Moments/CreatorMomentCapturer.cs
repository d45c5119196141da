using VantoCore.Depth;
using VantoKinlo.Utils;
using VantoMoments;
using VantoPlayset.Utils;
using VantoUtils;

namespace VantoKinlo.Creator;

/// <summary>Stands a copy of a character before one of its backdrops, where no other camera looks, and takes its picture.</summary>
public sealed class CreatorMomentCapturer : Component
{
    /// <summary>The render layer of all that is staged.</summary>
    public const int CameraLayerId = MomentImageCapturer.Layer;

    private const float DefaultCameraSize = 1.6f;
    private const int Samples = 8;

    [Authored] internal float m_AspectRatio;
    [Authored] internal int m_PixelHeight;
    [Authored] internal Layer? m_Layer;
    [Authored] internal List<ShotConfig> m_ShotConfigs = [];

    private Routine? m_Task;
    private SceneObject? m_Copy;
    private MomentImageCapturer? m_ImageCapturer;
    private Action<Texture?>? m_Completed;

    /// <summary>The picture's width over its height.</summary>
    public float AspectRatio => m_AspectRatio;

    /// <summary>The picture's height.</summary>
    public int PixelHeight => m_PixelHeight;

    /// <summary>The layer under which a shot is staged.</summary>
    public Layer Layer => m_Layer = m_Layer.OrNull() ?? Object.GetOrAdd<Layer>();

    /// <summary>The shots, of which chance picks one.</summary>
    public IReadOnlyList<ShotConfig> ShotConfigs => m_ShotConfigs;

    /// <summary>Calls back at the end of the frame, with no picture if nothing can be staged or another capture begins.</summary>
    public void CaptureCharacter(SceneObject? character, Action<Texture?>? completed)
    {
        Finish(null);
        m_Completed = completed;
        if (!character.IsAlive() || m_ShotConfigs.Count == 0 || (m_Task = StartRoutine(Capture(character))) is null) Finish(null);
    }

    protected override void OnAuthored()
    {
        (m_AspectRatio, m_PixelHeight) = (1f, 512);
        m_Layer = this.GetInChildren<Layer>();
    }

    protected override void OnCreated()
    {
        m_ShotConfigs.RemoveAll(static shot => shot.BackgroundRoot is null);
        HideBackdrops();
    }

    protected override void OnDisabled() => Finish(null);

    private static void Stand(SceneObject copy, ShotConfig shot, Layer backdrop)
    {
        var place = shot.CharacterPositions.ElementAtOrDefault(Dice.Range(0, shot.CharacterPositions.Count)).OrNull() ?? backdrop;
        var target = place.Transform.Position;
        if (TypeUtil.GetType(shot.AnchorType) is { } type && copy.GetInChildren(type, includeInactive: true) is { } anchor)
        {
            target.Y += anchor.Transform.PointToLocal(copy.Transform.Position).Y;
        }
        copy.Transform.Position = target;
        place.Add(copy.GetOrAdd<Layer>());
        (copy.Transform.LocalRotation, copy.Transform.LocalScale) = (Quaternion.Identity, Vector3.One);
        copy.SetActive(true);
    }

    private IEnumerator Capture(SceneObject character)
    {
        Texture? picture = null;
        Guarded.Run(() => Stage(character, m_ShotConfigs[Dice.Range(0, m_ShotConfigs.Count)]));
        yield return Wait.EndOfFrame;
        Guarded.Run(() => m_ImageCapturer.OrNull()?.Capture(taken => picture = taken));
        Finish(picture);
    }

    private void Stage(SceneObject character, ShotConfig shot)
    {
        var backdrop = shot.BackgroundRoot!;
        backdrop.Transform.Position = Vector3.Zero;
        Layer.Add(backdrop);
        backdrop.Object.SetActive(true);
        Stand(m_Copy = character.Clone(Transform), shot, backdrop);

        m_ImageCapturer = MomentImageCapturer.Create(Camera.Main);
        Aim(m_ImageCapturer.Camera, shot, m_Copy.CalculateRendererBounds<MeshRenderer>());
        (m_ImageCapturer.Height, m_ImageCapturer.Samples) = (m_PixelHeight, Samples);
        Layer.Add(m_ImageCapturer.Object.GetOrAdd<Layer>());
        Layer.Object.SetLayer(CameraLayerId);
    }

    private void Aim(Camera camera, ShotConfig shot, Box3 bounds)
    {
        camera.Transform.Position = shot.CameraPosition?.Position ?? new(0f, bounds.Center.Y, 0f);
        camera.Transform.Rotation = shot.CameraPosition?.Rotation ?? Quaternion.Identity;
        camera.HalfHeight = shot.CameraSize switch
        {
            > 0f => shot.CameraSize,
            < 0f => bounds.Extents.Y * -shot.CameraSize,
            _ => DefaultCameraSize,
        };
        (camera.Near, camera.Far) = (0.01f, 1000f);
        camera.LayerMask = 1 << CameraLayerId;
        camera.Background = Rgba.White;
        camera.Aspect = m_AspectRatio;
    }

    private void Finish(Texture? picture)
    {
        var completed = m_Completed;
        m_Completed = null;
        StopRoutine(m_Task);
        CharacterCreatorUtil.Destroy(m_Copy);
        m_ImageCapturer?.Object.Destroy();
        HideBackdrops();
        completed?.Invoke(picture);
    }

    private void HideBackdrops() => m_ShotConfigs.ForEach(static shot => shot.BackgroundRoot?.Object.SetActive(false));

    /// <summary>One way to stage the picture.</summary>
    public struct ShotConfig
    {
        [Authored] internal Layer? m_BackgroundRoot;
        [Authored] internal List<Layer?>? m_CharacterPositions;
        [Authored] internal Transform? m_CameraPosition;
        [Authored] internal float m_CameraSize;
        [Authored] internal string? m_AnchorType;

        /// <summary>The backdrop, which is put at the scene's origin.</summary>
        public readonly Layer? BackgroundRoot => m_BackgroundRoot.OrNull();

        /// <summary>Where the character may stand; without any, at the backdrop's origin.</summary>
        public readonly IReadOnlyList<Layer?> CharacterPositions => m_CharacterPositions ?? [];

        /// <summary>Where the camera is; without it, level with the character's middle.</summary>
        public readonly Transform? CameraPosition => m_CameraPosition.OrNull();

        /// <summary>Half the height that is seen; if negative, as a multiple of the character's.</summary>
        public readonly float CameraSize => m_CameraSize;

        /// <summary>The type of a component of the character that is to be at the height of the stand, in place of its root.</summary>
        public readonly string? AnchorType => m_AnchorType;
    }
}
