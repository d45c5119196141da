using VantoCore;

namespace VantoMixpanelBinding;

/// <summary>Hosts the requests of the <see cref="DefaultMixpanelPlatform"/>.</summary>
public sealed class MixpanelRoutineRunner : AppSingleton<MixpanelRoutineRunner>;
