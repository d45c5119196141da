namespace VantoStore;

public static partial class StandaloneStore
{
    /// <summary>How the title view answers a tap on Continue.</summary>
    public interface IViewAnimation
    {
        /// <summary>Starts the animation, in place of an earlier run.</summary>
        void OnRunAnimation(Action? onCompleteCallback);

        /// <summary>The animation as a task.</summary>
        IEnumerator RunAnimation(Action? onCompleteCallback);
    }
}
