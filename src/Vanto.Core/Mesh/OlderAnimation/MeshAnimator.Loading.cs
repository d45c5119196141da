namespace VantoEngine;

public sealed partial class MeshAnimator
{
    /// <summary>Whether the animation comes through <see cref="Load"/> instead of with the scene.</summary>
    public bool IsAsync { get => _isAsync; set => _isAsync = value; }

    /// <summary>The guid that it is loaded by.</summary>
    public string? AnimationAssetGuid { get => _animationAssetGuid; set => _animationAssetGuid = value; }

    /// <summary>Whether the animator waits for its animation.</summary>
    public bool IsLoading { get; private set; }

    internal MeshLoadOperation? LoadOperation { get; set; }

    /// <summary>Asks for the animation, which shows from the next jump or step. Returns what to wait for, if anything.</summary>
    public Routine? Load(int priority = 0)
    {
        if (MeshLoader.Instance is not { } loader || !_isAsync || IsLoaded || string.IsNullOrEmpty(_animationAssetGuid)) return null;

        var operation = loader.Load(_animationAssetGuid, priority);
        LoadOperation ??= operation;
        if (!IsLoading) StartRoutine(LoadCoroutine());
        return LoadOperation.Wait();
    }

    /// <summary>Lets go of an animation that was loaded by guid.</summary>
    public void Unload()
    {
        if (!_isAsync) return;
        (Animation, LoadOperation, IsLoading) = (null, null, false);
        MeshFilter?.Mesh = null;
    }

    internal IEnumerator LoadCoroutine()
    {
        IsLoading = true;
        try
        {
            yield return LoadOperation?.Wait();
            Animation = LoadOperation?.Asset;
        }
        finally
        {
            // Also when the object is deactivated meanwhile: otherwise no later load would ever be taken up.
            IsLoading = false;
        }
    }
}
