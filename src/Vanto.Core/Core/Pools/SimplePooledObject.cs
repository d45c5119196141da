namespace VantoUtils;

/// <summary>Gives its object back to the pool a fixed time after each activation.</summary>
public sealed class SimplePooledObject : Component, IPooledObject
{
    [Authored] internal float m_MaxDuration;

    private Routine? m_Return;

    /// <summary>The seconds that the object stays out.</summary>
    public float MaxDuration { get => m_MaxDuration; set => m_MaxDuration = value; }

    public SceneObjectPool? SceneObjectPool { get; set; }

    public void Destroy() => SceneObjectPool.OrNull()?.Destroy(Object);

    protected override void OnAuthored() => m_MaxDuration = 1f;

    protected override void OnEnabled()
    {
        m_Return?.Stop();
        m_Return = StartRoutine(ReturnLater());
    }

    private IEnumerator ReturnLater()
    {
        yield return Wait.Seconds(m_MaxDuration);
        Destroy();
    }
}
