namespace VantoUtils;

/// <summary>Plays with an object's scale, frame by frame, around the scale that it found there.</summary>
public abstract class ScaleBehaviour : Component
{
    /// <summary>The scale at rest.</summary>
    public Vector3 InitialScale { get; set; }

    /// <summary>Whether the scale at rest has been taken.</summary>
    public bool IsInitialized { get; set; }

    /// <summary>How far the motion has come.</summary>
    public int FrameCount { get; set; }

    /// <summary>Takes the present scale as the one at rest, unless that was done before.</summary>
    public void Init()
    {
        if (!IsInitialized) (InitialScale, IsInitialized) = (Transform.LocalScale, true);
    }

    /// <summary>Has the scale at rest taken anew at the next use.</summary>
    public void ResetInitialScale() => IsInitialized = false;

    private protected void StartAt(float shareOfRest)
    {
        Init();
        FrameCount = 0;
        Transform.LocalScale = InitialScale * shareOfRest;
        Enabled = true;
    }
}
