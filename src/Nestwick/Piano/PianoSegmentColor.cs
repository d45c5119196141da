namespace Nestwick.Spots;

/// <summary>The colour of a key, which scene events turn on and off.</summary>
public sealed class PianoSegmentColor : TwoToneFader
{
    protected override void OnEnabled() => ShowAtOnce(isActive: false);
}
