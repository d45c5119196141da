using VantoEasing;

namespace VantoPhoto;

/// <summary>A white veil over the main camera's view that fades, and then removes itself.</summary>
public class PhotoFlash : Component
{
    private const float WhiteSeconds = 0.05f, FadeSeconds = 0.5f;

    private Camera? m_Camera;
    private TriangleMesh? m_Quad;
    private Material? m_Material;

    /// <summary>The camera that the flash belongs to; the main one unless another is set.</summary>
    public virtual Camera? Camera { get => m_Camera.OrNull() ?? Camera.Main; set => m_Camera = value; }

    /// <summary>Who is told when the flash is over.</summary>
    public virtual Action? OnComplete { get; set; }

    /// <summary>How far it has come.</summary>
    public virtual PhotoFlashState State { get; set; }

    /// <summary>Makes a flash at some distance in front of a camera; it starts with its first frame.</summary>
    public static PhotoFlash Create(Camera camera, float camZ, Action? completeCallback = null)
    {
        var flash = new SceneObject(nameof(PhotoFlash), camera.Transform).Add<PhotoFlash>();
        flash.Transform.LocalPosition = new(0f, 0f, camZ);
        (flash.Camera, flash.OnComplete) = (camera, completeCallback);
        return flash;
    }

    /// <summary>Makes the veil's material, which goes with the flash.</summary>
    protected virtual Material CreateMaterial() => new(Shader.FlatColor);

    /// <summary>The flash from its start to its end.</summary>
    protected virtual IEnumerator Flash()
    {
        var material = m_Material = CreateMaterial();
        Stretch(MeshRenderer.AddTo(new("Quad", Transform), m_Quad = TriangleMesh.Quad(), material));
        (State, material.Color) = (PhotoFlashState.White, Rgba.White);
        yield return Wait.Seconds(WhiteSeconds);

        State = PhotoFlashState.Fade;
        for (var elapsed = 0f; elapsed < FadeSeconds;)
        {
            elapsed += FrameClock.Delta;
            material.Color = Rgba.White with { A = Cubic.EaseIn(1f, 0f, Maths.Clamp01(elapsed / FadeSeconds)) };
            yield return null;
        }

        State = PhotoFlashState.Complete;
        Guarded.Run(OnComplete);
        Object.Destroy();
    }

    protected override void OnFirstFrame() => StartRoutine(Flash());

    protected override void OnDestroyed()
    {
        m_Quad?.Destroy();
        m_Material?.Destroy();
    }

    private void Stretch(MeshRenderer quad)
    {
        if ((Camera.Main ?? Camera) is { } view) quad.Transform.LocalScale = (view.ViewSize / quad.Transform.SceneScale.XY()).WithZ(1f);
    }
}
