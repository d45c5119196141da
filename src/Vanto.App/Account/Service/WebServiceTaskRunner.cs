using VantoCore;

namespace VantoStore;

/// <summary>Owns the routines of the account service, so that they outlive views and scenes.</summary>
public sealed class WebServiceTaskRunner : DelayRunner<WebServiceTaskRunner>;
