using VantoUtils;

namespace VantoPlayset.Effects.Rain;

/// <summary>Keeps drops and splashes hidden until they are needed.</summary>
public sealed class RaindropPool : AbstractComponentPool<Raindrop>
{
    protected override void OnFirstFrame() => Object.SetActive(false);
}
