namespace VantoEngine;

/// <summary>The older player: shows a <see cref="MeshAnimationAsset"/> on its own object, a set number of times over.</summary>
[Requires(typeof(MeshHolder), typeof(MeshRenderer))]
public sealed class MeshAnimator : Component
{
    private static readonly PerRun<Material> s_DefaultMaterial = new(() => new(Shader.OpaqueVertexColor) { Name = "Default" });

    [Authored] internal MeshAnimationAsset? _animationAsset;
    [Authored] internal string? _animationAssetPath;
    [Authored] internal string? _animationAssetGuid;
    [Authored] internal bool _autoPlay;
    [Authored] internal int _defaultFrame;
    [Authored] internal Node? _delegate;
    [Authored] internal bool _isAsync;
    [Authored] internal int _loop;

    private MeshHolder? m_MeshFilter;
    private MeshRenderer? m_MeshRenderer;
    private MeshAnimatorCropMediator? m_CropMediator;
    private float m_AccumulatedTime;

    /// <summary>What all older animators are drawn with whose renderer has no material.</summary>
    public static Material DefaultMaterial => s_DefaultMaterial.Value;

    /// <summary>What is played.</summary>
    public MeshAnimationAsset? Animation { get => field.OrNull(); set; }

    /// <summary>The animation that comes with the scene, taken up when the component is created.</summary>
    public MeshAnimationAsset? AnimationAsset { get => _animationAsset.OrNull(); set => _animationAsset = value; }

    /// <summary>The resource path of that animation.</summary>
    public string? AnimationAssetPath { get => _animationAssetPath; set => _animationAssetPath = value; }

    /// <summary>Whether playing begins before the first frame.</summary>
    public bool AutoPlay { get => _autoPlay; set => _autoPlay = value; }

    /// <summary>The frame that shows when the component is created.</summary>
    public int DefaultFrame { get => _defaultFrame; set => _defaultFrame = value; }

    /// <summary>How many passes follow the first; -1 for no end.</summary>
    public int Loop { get => _loop; set => _loop = Math.Max(value, -1); }

    /// <summary>Who hears of playing; only a node can be kept.</summary>
    public IMeshAnimatorDelegate? Delegate { get => _delegate.As<IMeshAnimatorDelegate>(); set => _delegate = value as Node; }

    /// <summary>What holds the present mesh.</summary>
    public MeshHolder? MeshFilter => this.Cached(ref m_MeshFilter);

    /// <summary>What draws it.</summary>
    public MeshRenderer? MeshRenderer => this.Cached(ref m_MeshRenderer);

    /// <summary>Whether there is an animation with frames.</summary>
    public bool IsLoaded => MeshCount > 0;

    /// <summary>The frame that shows, counted on through all passes.</summary>
    public int CurrentFrame { get; private set; }

    /// <summary>The last frame of the last pass.</summary>
    public int LastFrame => Math.Max(_loop, 0) * MeshCount + LastIndex;

    /// <summary>The mesh that shows, counted within a pass.</summary>
    public int CurrentIndex => IsLoaded ? CurrentFrame % MeshCount : 0;

    /// <summary>The last mesh of a pass.</summary>
    public int LastIndex => Math.Max(MeshCount - 1, 0);

    /// <summary>The asset of the mesh that shows.</summary>
    public MeshAsset? SharedMesh => IsLoaded ? Animation?.Meshes?[CurrentIndex] : null;

    /// <summary>The seconds of one pass; -1 without an animation.</summary>
    public float Duration => Animation?.Duration ?? -1f;

    /// <summary>How far the pass has come, 0 to 1. A single mesh counts as the first, not as the last.</summary>
    public float Progress =>
        Duration > 0f ? Maths.Clamp01((float)CurrentIndex / Math.Max(LastIndex, 1) + m_AccumulatedTime / Duration) : 0f;

    /// <summary>The box in the scene around the present mesh.</summary>
    public Box3 Bounds => MeshRenderer?.Bounds ?? default;

    /// <summary>The box in the scene around the content rectangles of all frames.</summary>
    public Box3 Crop => (m_CropMediator ??= new(this)).Refresh();

    /// <summary>Whether the animation comes through <see cref="Load"/> instead of with the scene.</summary>
    public bool IsAsync { get => _isAsync; set => _isAsync = value; }

    /// <summary>The guid that it is loaded by.</summary>
    public string? AnimationAssetGuid { get => _animationAssetGuid; set => _animationAssetGuid = value; }

    /// <summary>Whether the animator waits for its animation.</summary>
    public bool IsLoading { get; private set; }

    /// <summary>Whether the last play used up its passes.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>Whether the animator plays.</summary>
    public bool IsPlaying { get; private set; }

    internal MeshLoadOperation? LoadOperation { get; set; }

    private int MeshCount => Animation?.Meshes?.Length ?? 0;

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
        Animation = null;
        LoadOperation = null;
        IsLoading = false;
        MeshFilter?.Mesh = null;
    }

    /// <summary>Shows a frame, and tells nobody; a negative one counts as the first.</summary>
    public void Jump(int frame)
    {
        if (Animation is not null) (m_AccumulatedTime, CurrentFrame) = (0f, ClampFrame(frame));
        MeshFilter?.Mesh = SharedMesh;
    }

    /// <summary>Plays on from the present frame, or from the beginning if it stands at the end.</summary>
    public void Play()
    {
        if (!GameLoop.IsPlaying || IsPlaying) return;
        m_AccumulatedTime = 0f;
        IsComplete = false;
        IsPlaying = true;
        Jump(CurrentFrame == LastFrame ? 0 : CurrentFrame);
        Delegate?.OnMeshAnimatorPlay(this);
        Delegate?.OnMeshAnimatorFrame(this);
    }

    /// <summary>Jumps to a frame and plays.</summary>
    public void Play(int frame)
    {
        Jump(frame);
        Play();
    }

    /// <summary>Stays on the present frame.</summary>
    public void Stop()
    {
        if (!GameLoop.IsPlaying || !IsPlaying) return;
        (m_AccumulatedTime, IsPlaying) = (0f, false);
        Delegate?.OnMeshAnimatorStop(this);
    }

    /// <summary>Stops and jumps to a frame.</summary>
    public void Stop(int frame)
    {
        Stop();
        Jump(frame);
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

    protected override void OnCreated()
    {
        MeshRenderer?.SharedMaterial ??= DefaultMaterial;
        Delegate ??= this.Get<IMeshAnimatorDelegate>();
        if (Animation is null && AnimationAsset is { } asset) (Animation, asset.Path) = (asset, _animationAssetPath);
        Jump(_defaultFrame);
    }

    protected override void OnFirstFrame()
    {
        if (_autoPlay) Play();
    }

    protected override void OnFrame() => Step(FrameClock.Delta);

    private int ClampFrame(int frame) => !IsLoaded || frame < 0 ? 0 : _loop >= 0 ? Math.Min(frame, LastFrame) : frame % MeshCount;

    private void Step(float time)
    {
        if (!IsPlaying || MeshCount < 2 || MeshRenderer is not { Enabled: true })
        {
            m_AccumulatedTime = 0f;
            return;
        }

        m_AccumulatedTime += time;
        if (Animation is not { Interval: > 0f and var interval }) return;

        var due = (int)MathF.Floor(m_AccumulatedTime / interval);
        for (var i = 0; i < due && IsPlaying; i++)
        {
            if (_loop >= 0 && CurrentFrame == LastFrame)
            {
                IsComplete = true;
                Stop();
                return;
            }

            CurrentFrame = ClampFrame(CurrentFrame + 1);
            MeshFilter?.Mesh = SharedMesh;
            Delegate?.OnMeshAnimatorFrame(this);
        }

        // A delegate that jumped or stopped has already emptied the account.
        m_AccumulatedTime = MathF.Max(m_AccumulatedTime - interval * due, 0f);
    }
}
