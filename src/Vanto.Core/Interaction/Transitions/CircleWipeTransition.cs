using VantoAudio;
using VantoEasing;

namespace VantoNavigation;

#pragma warning disable IDE1006 // These names are fixed across the titles.

/// <summary>A fill with a round hole, which closes over the old scene and opens on the next.</summary>
public sealed class CircleWipeTransition : CoveringTransition
{
    /// <summary>The guid of the template that <see cref="Create()"/> copies.</summary>
    public const string TemplateGuid = "b93d7f19fc40044f4b753e86bc77755f";

    private const int _Resolution = 90;
    private const int Corners = 4;
    private const int _VertexCount = Corners + _Resolution;

    private static readonly Vector3[] _Vertices = new Vector3[_VertexCount];
    private static readonly int[] _Triangles = MakeTriangles();

    /// <summary>Shared by all wipes, so that the second half of a navigation shows the closed shape that the first half left.</summary>
    private static readonly PerRun<TriangleMesh> _Mesh = new(() => new(new Vector3[_VertexCount], _Triangles) { Name = "CircleWipe" });

    private static readonly PropertyBlock _Block = new();
    private static readonly Swatch s_Swatch = new("#fefefe", "#fefefe");
    private static readonly int s_ColorMin = ShaderProperty.Id("_ColorMin"), s_ColorMax = ShaderProperty.Id("_ColorMax");
    private static readonly int s_Position = ShaderProperty.Id("_Position");
    private static readonly int s_PositionMin = ShaderProperty.Id("_PositionMin"), s_PositionMax = ShaderProperty.Id("_PositionMax");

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

    /// <summary>Shapes the fill as a square around the focus, less a circle that goes from one share of its size to another.</summary>
    public static void UpdateMesh(float from, float to, float t, Transform transform, Camera camera, Vector2 focus)
    {
        var middle = Local(focus);
        var reach = Vector2.Max(Vector2.Abs(Local(Vector2.Zero) - middle), Vector2.Abs(Local(Vector2.One) - middle));
        var full = MathF.Sqrt(2f) * MathF.Max(reach.X, reach.Y);
        var radius = full * Maths.Lerp(from, to, t);

        ReadOnlySpan<Vector2> corners = [new(1f, 1f), new(-1f, 1f), new(-1f, -1f), new(1f, -1f)];
        for (var i = 0; i < Corners; i++) _Vertices[i] = (middle + corners[i] * full).WithZ(0f);
        for (var i = 0; i < _Resolution; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / _Resolution);
            _Vertices[Corners + i] = (middle + new Vector2(cos, sin) * radius).WithZ(0f);
        }

        _Mesh.Value.SetPositions(_Vertices);
        _Mesh.Value.RecalculateNormals();

        Vector2 Local(Vector2 share) => transform.PointToLocal(camera.ViewportToScene(share)).XY();
    }

    /// <summary>Tells the fill's shader its colours, and where the focus and the corners of the view lie.</summary>
    public void UpdateFillRenderer()
    {
        Init();
        if (!m_Camera.IsAlive() || !m_FillRenderer.IsAlive()) return;

        _Block.Clear();
        _Block.SetColor(ShaderProperty.Color, Rgba.Lerp(s_Swatch.DarkColor, s_Swatch.LightColor, 0.5f));
        _Block.SetColor(s_ColorMin, s_Swatch.DarkColor);
        _Block.SetColor(s_ColorMax, s_Swatch.LightColor);
        _Block.SetVector(s_Position, new(m_Camera.ViewportToScene(Focus), 0f));
        _Block.SetVector(s_PositionMin, new(m_Camera.ViewportToScene(Vector2.Zero), 0f));
        _Block.SetVector(s_PositionMax, new(m_Camera.ViewportToScene(Vector2.One), 0f));
        m_FillRenderer.SetProperties(_Block);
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

    /// <summary>A fan from each corner to its quarter of the circle, and one triangle between each two fans.</summary>
    private static int[] MakeTriangles()
    {
        List<int> indices = [92, 0, 3, 26, 1, 0, 48, 2, 1, 70, 3, 2];
        for (var i = 0; i < _Resolution; i++)
            indices.AddRange(Corners + i, Corners + (i + 1) % _Resolution, i / (_Resolution / Corners) % Corners);
        return [.. indices];
    }

    /// <summary>The two colours of a fill, from their HTML texts.</summary>
    public readonly struct Swatch(string lightColor, string darkColor)
    {
        /// <summary>The lighter one.</summary>
        public Rgba LightColor { get; } = Rgba.Parse(lightColor);

        /// <summary>The darker one.</summary>
        public Rgba DarkColor { get; } = Rgba.Parse(darkColor);
    }
}
