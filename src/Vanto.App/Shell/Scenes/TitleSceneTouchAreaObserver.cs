using VantoAudio;
using VantoTouch;

namespace VantoApp;

/// <summary>Marks the touch area on its object as a button of the title above it.</summary>
public sealed class TitleSceneTouchAreaObserver : TouchAreaObserver
{
    [Authored] internal SoundClip? m_Audio;
    [Authored] internal ButtonTypes m_ButtonType;

    private TitleSceneController? m_TitleSceneController;

    /// <summary>What a button of the title can be.</summary>
    public enum ButtonTypes
    {
        Start = 0,
    }

    /// <summary>The sound of a touch.</summary>
    public SoundClip? Audio { get => m_Audio.OrNull(); set => m_Audio = value; }

    /// <summary>What this button is.</summary>
    public ButtonTypes ButtonType { get => m_ButtonType; set => m_ButtonType = value; }

    private TitleSceneController? Title => this.CachedInParents(ref m_TitleSceneController);

    protected override void OnCreated()
    {
        if (Title is not null && ButtonType == ButtonTypes.Start) TouchUpDelegate = Start;
    }

    private void Start(TouchArea touchArea, Touch touch)
    {
        if (Title is not { } title) return;
        AudioManager.Instance?.Play(Audio);
        title.OnTouchStartButton(touchArea, touch);
    }
}
