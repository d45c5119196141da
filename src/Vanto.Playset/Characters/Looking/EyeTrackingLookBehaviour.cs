namespace VantoPlayset.Rigs.Behaviours;

/// <summary>Follows a target with the eyes alone; without one it brings the pupils back to the middle.</summary>
public sealed class EyeTrackingLookBehaviour : FaceGazeBehaviour
{
    private protected override void Look(Vector2 lookVector) => Face?.ApplyLookVector(lookVector);
}
