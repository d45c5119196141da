namespace VantoAudio;

/// <summary>Marks an object that only served an author to listen to a sound: it destroys itself before its first frame.</summary>
public sealed class AudioPreview : Component
{
    protected override void OnFirstFrame() => Object.Destroy();
}
