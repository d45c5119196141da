namespace VantoNavigation;

/// <summary>The square of a <see cref="FadeTransition"/>, whose alpha eases between clear and opaque.</summary>
public sealed class FadeTransitionVeil : Component
{
    private static readonly PerRun<TriangleMesh> s_Mesh = new(MakeMesh);

    private float m_From;
    private MeshRenderer? m_Renderer;

    /// <summary>The seconds of the fade.</summary>
    public float Duration { get; set; }

    /// <summary>The alpha at the start; setting it also shows it.</summary>
    public float From { get => m_From; set => Show(m_From = value); }

    /// <summary>The alpha at the end.</summary>
    public float To { get; set; }

    /// <summary>What draws the veil.</summary>
    public MeshRenderer Renderer => m_Renderer.OrNull() ?? (m_Renderer = MeshRenderer.AddTo(Object, s_Mesh.Value));

    /// <summary>Half a cosine wave; it runs from a to b only where one of them is 0 and the other 1.</summary>
    public static float SinEaseInOut(float t, float a, float b) => ((a - b) * MathF.Cos(MathF.PI * Maths.Clamp01(t)) + 1f) / 2f;

    /// <summary>The fade, which lasts a frame at least.</summary>
    public IEnumerator Run()
    {
        var elapsed = 0f;
        do
        {
            elapsed += SceneTransition.Step;
            Show(SinEaseInOut(Duration > 0f ? elapsed / Duration : 1f, From, To));
            yield return null;
        }
        while (elapsed < Duration);
    }

    private static TriangleMesh MakeMesh()
    {
        var mesh = TriangleMesh.Quad(new Rect(-1f, -1f, 2f, 2f), Rgba32.White);
        mesh.RecalculateNormals();
        return mesh;
    }

    private void Show(float alpha) => Renderer.OwnMaterial.Color = Renderer.OwnMaterial.Color with { A = alpha };
}
