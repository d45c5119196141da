/*
 * Turns the lifecycle callbacks of components into text that a test can compare. Each probe passes
 * the name of a callback to Hear, which appends it with the probe's name to one shared list. Heard
 * joins and empties that list, so a test checks one stretch of events at a time, in the order in
 * which the calls came.
 */
namespace Tests.Objects;

/// <summary>A test that listens to the callbacks of some probes.</summary>
public abstract class ProbeTest : GameTest
{
    private readonly List<string> m_Heard = [];

    /// <summary>The callbacks since the last time of asking, like "A.created A.enabled".</summary>
    protected string Heard()
    {
        var heard = string.Join(' ', m_Heard);
        m_Heard.Clear();
        return heard;
    }

    protected static SceneObject Inactive()
    {
        var item = new SceneObject("inactive");
        item.SetActive(false);
        return item;
    }

    protected Probe NewProbe(string name, SceneObject? parent = null) => AddProbe(name, new(name, parent?.Transform));

    protected Probe AddProbe(string name, SceneObject carrier) =>
        carrier.Author<Probe>(probe => probe.Hear = what => m_Heard.Add($"{name}.{what}"));

    protected sealed class Probe : Component
    {
        private readonly Dictionary<string, Action> m_Actions = [];

        public Action<string>? Hear { get; set; }

        /// <summary>
        /// A second action for the same callback replaces the first if that has not run yet.
        /// </summary>
        public void When(string callback, Action action) => m_Actions[callback] = action;

        protected override void OnCreated() => Say("created");

        protected override void OnEnabled() => Say("enabled");

        protected override void OnFirstFrame() => Say("first");

        protected override void OnFrame() => Say("frame");

        protected override void OnDisabled() => Say("disabled");

        protected override void OnDestroyed() => Say("destroyed");

        protected override void OnPaused(bool paused) => Say(paused ? "paused" : "resumed");

        protected override void OnQuit() => Say("quit");

        private void Say(string callback)
        {
            Hear?.Invoke(callback);
            // The action leaves the dictionary before it runs, so it fires once, and an action
            // that sets off the same callback again does not call itself.
            if (m_Actions.Remove(callback, out var action)) action();
        }
    }
}
