using Nestwick.Audio;
using VantoPlayset.Audio;
using VantoPlayset.Rigs.Behaviours;
using VantoPlayset.Sockets;
using VantoPlayset.Spots;
using VantoPlayset.Time;

namespace Nestwick.Time;

/// <summary>A place where characters fall asleep in their room's night, and whose sounds the room's panel muffles.</summary>
public sealed class LocalTimeStateSleeperSocket : LocalTimeStateListener, ISpotDriver
{
    private static readonly TriggerSleepMessage s_Sleep = new(true), s_Wake = new(false);

    [Authored] internal Socket? m_Socket;
    [Authored] internal Vector2 m_SleepingTime;
    [Authored] internal float m_SleepProbability = 0.5f;
    [Authored] internal float m_MuffledVolume = 0.2f;
    private readonly List<IRigBehaviourMessageDispatcher> m_Sleepers = [];
    private readonly List<IAudioProximityPoint> m_Sounds = [];
    private readonly List<MuffledSoundController> m_Filters = [];
    private bool m_IsTimerOn;
    private float m_Timer;
    private float m_PanelProgress = 1f;

    /// <summary>The place.</summary>
    public Socket? Socket => m_Socket.OrNull();

    /// <summary>The seconds from the last check for wakers to the next.</summary>
    public float SleepingTime { get; set; }

    public int DriverPriority => 0;

    public override void TimeStateChanged(TimeState state)
    {
        var isNight = state == TimeState.Night;
        foreach (var sleeper in Object.GetAllInChildren(into: m_Sleepers)) sleeper.DispatchMessage(isNight ? s_Sleep : s_Wake);
        HandleTimer(isNight);
    }

    public void UpdateDriver()
    {
        if (!m_IsTimerOn) return;
        m_Timer += FrameClock.Delta;
        if (m_Timer < SleepingTime) return;
        StartTimer();
        GoToSleep();
    }

    /// <summary>Sends each character here to sleep, by chance.</summary>
    public void GoToSleep()
    {
        foreach (var sleeper in Object.GetAllInChildren(into: m_Sleepers))
        {
            if (Dice.Value <= m_SleepProbability) sleeper.DispatchMessage(s_Sleep);
        }
    }

    /// <summary>Starts or stops the checks.</summary>
    public void HandleTimer(bool isSleep)
    {
        if (isSleep) StartTimer();
        else StopTimer();
    }

    /// <summary>Draws the wait for the next check.</summary>
    public void StartTimer()
    {
        m_Timer = 0f;
        m_IsTimerOn = true;
        SleepingTime = Dice.Range(m_SleepingTime.X, m_SleepingTime.Y);
    }

    /// <summary>Stops the checks.</summary>
    public void StopTimer() => m_IsTimerOn = false;

    /// <summary>Lets all that is here, and all that comes, sound as through a panel that is open by a share.</summary>
    public void UpdateTargetVolume(float progress) => ApplyAudioEffect(Object, m_PanelProgress = progress);

    /// <summary>Sets the volume and the dullness of the sounds at and below an object, also of those that are switched off.</summary>
    public void ApplyAudioEffect(SceneObject? root, float progress)
    {
        if (root is null) return;
        var volume = Maths.Lerp(m_MuffledVolume, 1f, progress);
        foreach (var sound in root.GetAllInChildren(includeInactive: true, m_Sounds)) sound.Volume = volume;
        foreach (var filter in root.GetAllInChildren(includeInactive: true, m_Filters)) filter.UpdateMuffledSound(progress);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        SpotManager.Instance?.AddDriver(this);
        Socket?.OnDidAttachInChildren += OnCame;
        Socket?.OnDidDetachInChildren += OnLeft;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        SpotManager.Instance?.RemoveDriver(this);
        m_Socket?.OnDidAttachInChildren -= OnCame;
        m_Socket?.OnDidDetachInChildren -= OnLeft;
    }

    private void OnCame(Socket socket, ISocketable piece) => ApplyAudioEffect(piece.Socketable?.Object, m_PanelProgress);

    private void OnLeft(Socket socket, ISocketable piece) => ApplyAudioEffect(piece.Socketable?.Object, 1f);
}
