using VantoCore;

namespace VantoMixpanelBinding;

/// <summary>Runs the delayed calls of an attribution service, which this build does not have.</summary>
public sealed class AppsFlyerRoutineRunner : DelayRunner<AppsFlyerRoutineRunner>;
