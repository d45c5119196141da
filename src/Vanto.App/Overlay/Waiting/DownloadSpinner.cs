/*
 * Builds the ring once, in the first frame, and from then on only changes the alpha of its
 * segments. OnFrame measures the delay and calls UpdateSpinner, which moves one shared index;
 * Refresh then works out each segment's alpha from that index and the overall alpha. The overall
 * alpha starts at zero, and SetAlpha only stores a value that the next Refresh draws.
 */
namespace VantoStore;

/// <summary>A ring of segments around which a bright spot runs. It cannot be seen until its owner calls <see cref="SetAlpha"/>.</summary>
public sealed class DownloadSpinner : Component
{
    [Authored] internal TriangleMesh? m_SegmentMesh;
    [Authored] internal int m_SegmentsCount = 12;
    [Authored] internal float m_Radius = 0.45f;
    [Authored] internal float m_SegmentScale = 0.1f;
    [Authored] internal float m_SegmentMinAlpha = 0.3f;
    [Authored] internal float m_SegmentMaxAlpha = 1f;
    [Authored] internal Material? m_Material;
    [Authored] internal float m_UpdateDelay = 0.05f;

    private readonly List<(MeshRenderer Renderer, PropertyBlock Properties)> m_Segments = [];
    private float m_TimeSinceLastUpdate;
    private int m_FirstHighlightedSegmentIndex;
    private float m_GlobalAlpha;

    /// <summary>The pattern has one step more than the ring has segments.</summary>
    private int Phases => m_Segments.Count + 1;

    /// <summary>Sets how opaque the whole ring is from its next step on.</summary>
    public void SetAlpha(float alpha) => m_GlobalAlpha = alpha;

    /// <summary>Takes a step now.</summary>
    public void UpdateSpinner()
    {
        // With no segments Phases is 1, so the remainder is still defined.
        m_FirstHighlightedSegmentIndex = (m_FirstHighlightedSegmentIndex + 1) % Phases;
        Refresh();
    }

    protected override void OnEnabled() => Refresh();

    protected override void OnFirstFrame()
    {
        for (var i = 0; i < m_SegmentsCount; i++) AddSegment(i * MathF.Tau / m_SegmentsCount);
        Refresh();
    }

    protected override void OnFrame()
    {
        // A frame either adds its time or takes a step: with a delay of 0.05 and frames of 0.02,
        // every fourth frame steps.
        if (m_UpdateDelay > m_TimeSinceLastUpdate)
        {
            m_TimeSinceLastUpdate += FrameClock.Delta;
            return;
        }

        m_TimeSinceLastUpdate = 0f;
        UpdateSpinner();
    }

    private void AddSegment(float angle)
    {
        var item = new SceneObject("Segment", Transform) { RenderLayer = Object.RenderLayer };
        item.Transform.LocalAngle = float.RadiansToDegrees(angle) + 90f;
        item.Transform.LocalScale = new(m_SegmentScale);
        item.Transform.LocalPosition = new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0f) * m_Radius;

        var (renderer, properties) = (MeshRenderer.AddTo(item, m_SegmentMesh, m_Material), new PropertyBlock());
        // Refresh keeps the colour it reads back and replaces only its alpha, so the tint must be
        // stored first.
        properties.SetColor(ShaderProperty.Color, m_Material.OrNull()?.Color ?? Rgba.White);
        renderer.SetProperties(properties);
        m_Segments.Add((renderer, properties));
    }

    private void Refresh()
    {
        for (var i = 0; i < m_Segments.Count; i++)
        {
            var (renderer, properties) = m_Segments[i];
            // With 12 segments and index 0, segment 0 gets 1 and segment 11 gets 1/12. At index 1
            // segment 11 gets 0 and none gets 1; at index 2 segment 11 gets 1. The spot thus runs
            // towards lower indices and is off the ring for one step in 13.
            var brightness = 1f - (m_FirstHighlightedSegmentIndex + i) % Phases / (float)m_Segments.Count;
            var alpha = m_GlobalAlpha * Maths.Lerp(m_SegmentMinAlpha, m_SegmentMaxAlpha, brightness);
            renderer.GetProperties(properties);
            properties.SetColor(ShaderProperty.Color, properties.GetColor(ShaderProperty.Color) with { A = alpha });
            renderer.SetProperties(properties);
        }
    }
}
