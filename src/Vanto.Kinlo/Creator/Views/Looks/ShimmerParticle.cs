namespace VantoKinlo.Creator.Views;

/// <summary>A twinkle that grows and shrinks at one point, and then goes back to its pool.</summary>
public sealed class ShimmerParticle : Component
{
    [Authored] internal KeyCurve m_ScaleCurve = new();
    [Authored] internal float m_ScaleTime = 1f;

    private Transform? m_BaseParent;
    private bool m_IsActive;
    private bool m_IsInitialized;
    private float m_Tracker;

    /// <summary>Called when it has hidden itself.</summary>
    public Action<ShimmerParticle>? OnParticleHidden { get; set; }

    /// <summary>Called when it appears.</summary>
    public Action<ShimmerParticle>? OnParticleShown { get; set; }

    /// <summary>Takes the present parent as the one to go back to.</summary>
    public void Init()
    {
        if (!m_IsInitialized) (m_BaseParent, m_IsInitialized) = (Transform.Parent, true);
    }

    /// <summary>Begins a twinkle at a point.</summary>
    public void ShowParticle(Transform target)
    {
        Transform.SetParent(target, keepScenePose: false);
        Transform.LocalPosition = default;
        (m_Tracker, m_IsActive) = (0f, true);
        Object.SetActive(true);
        OnParticleShown?.Invoke(this);
    }

    /// <summary>Ends the twinkle.</summary>
    public void HideParticle()
    {
        Transform.SetParent(m_BaseParent, keepScenePose: false);
        Object.SetActive(false);
        m_IsActive = false;
        ScaleAt(0f);
        OnParticleHidden?.Invoke(this);
    }

    protected override void OnFrame()
    {
        if (!m_IsInitialized || !m_IsActive) return;
        m_Tracker += FrameClock.Delta;
        if (m_Tracker > m_ScaleTime) HideParticle();
        else ScaleAt(m_Tracker / m_ScaleTime);
    }

    private void ScaleAt(float life) => Transform.LocalScale = new(m_ScaleCurve.Evaluate(life));
}
