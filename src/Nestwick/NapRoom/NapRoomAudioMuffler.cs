using Nestwick.Audio;
using Nestwick.Time;
using VantoPlayset.Core;
using VantoPlayset.Spots.Common;

namespace Nestwick.Spots;

/// <summary>Dulls the nap room's sounds as its panel slides shut. It acts on moves only, so the panel should start open.</summary>
public sealed class NapRoomAudioMuffler : Component
{
    [Authored] internal SlidingPanel? m_SlidingPanel;
    [Authored] internal List<LocalTimeStateSleeperSocket> m_LocalTimeStateSleeperSockets = [];
    private MuffledSoundController? m_MuffledSoundController;
    private LocalTimeStateAudioController? m_LocalTimeStateAudioController;
    private float? m_AppliedProgress;

    /// <summary>The panel: shut at its first stop, open at its second.</summary>
    public SlidingPanel? SlidingPanel => m_SlidingPanel.OrNull();

    /// <summary>The filter of the room's own sound: the first below the muffler.</summary>
    public MuffledSoundController? MuffledSoundController => this.CachedInChildren(ref m_MuffledSoundController);

    /// <summary>The volume of that sound, found likewise.</summary>
    public LocalTimeStateAudioController? LocalTimeStateAudioController => this.CachedInChildren(ref m_LocalTimeStateAudioController);

    /// <summary>The places behind the panel.</summary>
    public IReadOnlyList<LocalTimeStateSleeperSocket> LocalTimeStateSleeperSockets => m_LocalTimeStateSleeperSockets;

    /// <summary>Tells the room's sound and the places how far the panel is open.</summary>
    [SceneCallable]
    public void ApplySoundEffect()
    {
        if (SlidingPanel?.Progress is not { } progress) return;
        m_AppliedProgress = progress;
        MuffledSoundController?.UpdateMuffledSound(progress);
        LocalTimeStateAudioController?.UpdateTargetVolume(progress);
        foreach (var place in m_LocalTimeStateSleeperSockets) place.UpdateTargetVolume(progress);
    }

    protected override void OnEnabled() => SlidingPanel?.Moveable.OnDidMove += OnDidMove;

    protected override void OnDisabled() => SlidingPanel?.Moveable.OnDidMove -= OnDidMove;

    // The panel also hears every step of the panned room as a move of its own.
    private void OnDidMove(Moveable body, Vector2 step)
    {
        if (SlidingPanel?.Progress != m_AppliedProgress) ApplySoundEffect();
    }
}
