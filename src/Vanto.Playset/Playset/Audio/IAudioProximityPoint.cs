using VantoPlayset.Core;

namespace VantoPlayset.Audio;

/// <summary>A lasting sound whose volume depends on how far its body stands from the middle of the view.</summary>
public interface IAudioProximityPoint
{
    /// <summary>The body that places the sound; without one it is silent.</summary>
    Moveable? Moveable { get; }

    /// <summary>The distance that the curve counts as 1.</summary>
    float AudioRolloffDistance { get; }

    /// <summary>The sound's own share of the volume, 0 to 1.</summary>
    float Volume { get; set; }

    /// <summary>The volume over the distance.</summary>
    KeyCurve? RolloffCurve { get; }

    /// <summary>The volume that the sound should have at a distance.</summary>
    float EvaluateVolume(float position);
}

/// <summary>A point that is told on which side the listener is: its position is positive when that is to its right.</summary>
public interface ISignedAudioProximityPoint : IAudioProximityPoint;
