using VantoLocalization;

namespace Urbix;

/// <summary>Shows the title's artwork in the player's language, and fades each new one in.</summary>
public sealed class LocalizedTitleText : Component
{
    [Authored] internal LocalizedTemplateReference? m_LocalizedTitleMap;
    [Authored] internal Material? m_Material;
    [Authored] internal string? m_ColorProperty;
    [Authored] internal Rgba m_StartColor;
    [Authored] internal Rgba m_EndColor;

    /// <summary>In seconds, of which each frame counts one fixed step.</summary>
    [Authored] internal float m_FadeDuration;

    private readonly PropertyBlock m_Block = new();

    /// <summary>The shader's colour that the fade drives.</summary>
    public int ColorPropertyID { get; private set; }

    /// <summary>The artwork that is shown, if any.</summary>
    public SceneObject? CurrentText { get; private set; }

    /// <summary>The fade, while it runs.</summary>
    public Routine? FadingProcess { get => field is { IsDone: false } ? field : null; private set; }

    /// <summary>The load, while it runs.</summary>
    public Routine? LoadingProcess { get => field is { IsDone: false } ? field : null; private set; }

    /// <summary>The colour that was last set.</summary>
    public Rgba GetTextColor() => m_Block.GetColor(ColorPropertyID);

    /// <summary>Gives a renderer a colour.</summary>
    public void SetTextColor(Drawable renderer, Rgba color)
    {
        m_Block.SetColor(ColorPropertyID, color);
        renderer.SetProperties(m_Block);
    }

    protected override void OnCreated() => ColorPropertyID = ShaderProperty.Id(m_ColorProperty ?? "");

    protected override void OnEnabled()
    {
        Locale.OnLocaleDidChange += OnLocaleDidChange;
        Refresh();
    }

    protected override void OnDisabled() => Locale.OnLocaleDidChange -= OnLocaleDidChange;

    private void OnLocaleDidChange(Locale previous, Locale current) => Refresh();

    private void Refresh()
    {
        LoadingProcess?.Stop();
        if (m_LocalizedTitleMap.OrNull() is not { } titles) return;

        FadingProcess?.Stop();
        CurrentText.OrNull()?.DestroyNow();
        CurrentText = null;
        LoadingProcess = StartRoutine(Load(titles));
    }

    private IEnumerator Load(LocalizedTemplateReference titles)
    {
        var request = titles.LoadAsync();
        yield return request;
        if (request.asset is not { } template) yield break;

        CurrentText = template.Clone(Transform);
        if (!m_Material.IsAlive() || CurrentText.Get<MeshRenderer>() is not { } renderer) yield break;
        renderer.SharedMaterial = m_Material;
        renderer.GetProperties(m_Block);
        FadingProcess = StartRoutine(Fade(renderer));
    }

    private IEnumerator Fade(MeshRenderer renderer)
    {
        SetTextColor(renderer, m_FadeDuration > 0f ? m_StartColor : m_EndColor);
        for (var elapsed = 0f; !GetTextColor().IsNear(m_EndColor);)
        {
            elapsed += FrameClock.FixedStep;
            SetTextColor(renderer, Rgba.Lerp(m_StartColor, m_EndColor, elapsed / m_FadeDuration));
            yield return null;
        }
    }
}
