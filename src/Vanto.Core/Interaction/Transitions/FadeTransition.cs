namespace VantoNavigation;

/// <summary>Fades a veil over the whole view, with a camera of its own.</summary>
public sealed class FadeTransition : CoveringTransition
{
    /// <summary>The guid of the template that <see cref="Create()"/> copies.</summary>
    public const string TemplateGuid = "e351f7bdd660e4972aca465aecbb0b37";

    /// <summary>What the veil is drawn with.</summary>
    [Authored] public Material? Material;

    private Camera? m_Camera;
    private FadeTransitionVeil? m_Veil;

    /// <summary>The camera that sees only the veil.</summary>
    public Camera Camera => m_Camera.OrNull() ?? (m_Camera = MakeCamera());

    /// <summary>The veil, made on first use.</summary>
    public FadeTransitionVeil Veil => m_Veil.OrNull() ?? (m_Veil = MakeVeil());

    /// <summary>Makes a copy of the standard fade.</summary>
    public static FadeTransition Create() => CreateByGuid<FadeTransition>(TemplateGuid);

    public override IEnumerator Run()
    {
        Object.SetActive(true);
        yield return Veil.Run();
    }

    protected override void OnStarted() => _ = Veil;

    private Camera MakeCamera()
    {
        var camera = new SceneObject("Camera", Transform).Add<Camera>();
        camera.Transform.Position = default;
        camera.Clear = CameraClear.Keep;
        camera.LayerMask = 1 << Layer;
        camera.Order = CameraDepth;
        camera.Near = 1f;
        camera.Far = 2f;
        camera.HalfHeight = 1f;
        return camera;
    }

    private FadeTransitionVeil MakeVeil()
    {
        var item = new SceneObject("Fade", Transform) { RenderLayer = Layer };
        item.Transform.Position = Camera.Transform.Position + Vector3.UnitZ * Camera.Near;
        item.Transform.LocalScale = new(MathF.Max(2f, Camera.Aspect) * Camera.HalfHeight);

        var veil = item.Add<FadeTransitionVeil>();
        (veil.Duration, veil.Renderer.SharedMaterial) = (Duration, Material);
        (veil.From, veil.To) = Direction == Directions.Out ? (0f, 1f) : (1f, 0f);
        return veil;
    }
}
