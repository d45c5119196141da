/*
 * Provides observers that record what a dispatcher tells them, so that tests can compare one line
 * of text. Several observers can share one diary, which then also shows the order among them. A
 * Listener's takes word decides which single offer it accepts, while a BatchListener notes only
 * how many touches came at once.
 */
using VantoTouch;

namespace Tests.Touches;

/// <summary>Writes all it hears into a shared diary, and takes the offers that it is told to.</summary>
internal sealed class Listener(string name, List<string> diary, string takes = "began") : IUnboundSingleTouchObserver
{
    /// <summary>
    /// Runs after the news is written, so the entry stays even if the reaction throws.
    /// </summary>
    public Action<string>? Reaction { get; set; }

    public bool OnTouchBegan(Touch touch) => Hear("began");

    public void OnTouchMoved(Touch touch) => Hear("moved");

    public void OnTouchEnded(Touch touch) => Hear("ended");

    public void OnTouchCancelled(Touch touch) => Hear("cancelled");

    /// <summary>
    /// An offer that is refused leaves no entry, unlike OnTouchBegan, which is written either way.
    /// </summary>
    public bool OnUnboundTouchBegan(Touch touch) => takes == "free began" && Hear(takes);

    public bool OnUnboundTouchMoved(Touch touch) => takes == "free moved" && Hear(takes);

    public bool OnUnboundTouchEnded(Touch touch) => takes == "free ended" && Hear(takes);

    public bool OnUnboundTouchCancelled(Touch touch) => takes == "free cancelled" && Hear(takes);

    private bool Hear(string news)
    {
        diary.Add($"{name} {news}");
        Reaction?.Invoke(news);
        // Only the offers use this answer. A word that matches no news, such as "nothing", refuses
        // them all.
        return news == takes;
    }
}

/// <summary>Writes the batches that it gets into a shared diary.</summary>
internal sealed class BatchListener(string name, List<string> diary) : IMultiTouchObserver
{
    public void OnTouchesBegan(Touch[] touches) => diary.Add($"{name} began {touches.Length}");

    public void OnTouchesMoved(Touch[] touches) => diary.Add($"{name} moved {touches.Length}");

    public void OnTouchesEnded(Touch[] touches) => diary.Add($"{name} ended {touches.Length}");

    public void OnTouchesCancelled(Touch[] touches) => diary.Add($"{name} cancelled {touches.Length}");
}
