namespace VantoPhoto;

/// <summary>Takes photos with the camera on its object, which draws at no other time.</summary>
[Requires(typeof(Camera))]
public class PhotoCamera : Component, IPostRenderListener
{
    private const int StandardSamples = 8;

    private Camera? m_Camera;

    /// <summary>The camera on the same object.</summary>
    public virtual Camera Camera => this.Cached(ref m_Camera) ?? throw new InvalidOperationException($"{this} has no camera.");

    /// <summary>Who gets the photo in progress; cleared once it is on its way.</summary>
    public Action<Texture>? OnCompleteAction { get; set; }

    /// <summary>What draws over a photo before it is read back, given its target and the camera's transform.</summary>
    public Action<RenderTarget, Transform>? OnPostRenderAction { get; set; }

    /// <summary>The photo in progress. One that nobody was to get stays here until the next is taken.</summary>
    public RenderTarget? RenderTarget { get; private set; }

    /// <summary>Takes a square photo, which arrives in the next frame.</summary>
    public void TakePhoto(int sizeInPixels, Action<Texture>? onComplete) => TakePhoto(sizeInPixels, sizeInPixels, null, onComplete);

    /// <summary>Takes a photo with smooth edges, and lets a step draw over it.</summary>
    public void TakePhoto(
        int widthInPixels, int heightInPixels, Action<RenderTarget, Transform>? onPostRender, Action<Texture>? onComplete) =>
        TakePhoto(widthInPixels, heightInPixels, StandardSamples, onPostRender, onComplete);

    /// <summary>The same, with a given number of samples a pixel.</summary>
    public void TakePhoto(
        int widthInPixels, int heightInPixels, int antiAliasing, Action<RenderTarget, Transform>? onPostRender, Action<Texture>? onComplete)
    {
        (OnPostRenderAction, OnCompleteAction) = (onPostRender, onComplete);
        ReleaseTarget();
        RenderTarget = GetRenderTexture(widthInPixels, heightInPixels, antiAliasing);
        Render();
    }

    public virtual void OnPostRender(Camera camera)
    {
        if (RenderTarget is not { } target) return;
        OnPostRenderAction?.Invoke(target, Transform);
        if (OnCompleteAction is not { } onComplete) return;

        var photo = ReadBack(target);
        ReleaseTarget();
        OnCompleteAction = null;
        StartRoutine(CallbackDelayed(onComplete, photo));
    }

    /// <summary>Draws into <see cref="RenderTarget"/>, wiped of whatever its last borrower left.</summary>
    protected virtual void Render()
    {
        if (RenderTarget is null) return;
        using (Painter.Into(RenderTarget)) Painter.Clear(Rgba.Clear);
        Camera.Target = RenderTarget;
        Camera.RenderNow();
    }

    /// <summary>Hands a photo over after one frame.</summary>
    protected virtual IEnumerator CallbackDelayed(Action<Texture> callback, Texture photo)
    {
        yield return null;
        callback(photo);
    }

    /// <summary>Borrows a target, which is given back when the photo is done.</summary>
    protected virtual RenderTarget GetRenderTexture(int width, int height, int antiAliasing) =>
        RenderTarget.Borrow(width, height, antiAliasing);

    protected override void OnCreated() => Camera.Enabled = false;

    protected override void OnDestroyed() => ReleaseTarget();

    private static Texture ReadBack(RenderTarget target)
    {
        using var reading = Painter.Into(target);
        return Painter.ReadPixels();
    }

    private void ReleaseTarget()
    {
        RenderTarget?.GiveBack();
        RenderTarget = null;
    }
}
