using VantoPlayset.Rigs;

namespace VantoKinlo.Content;

/// <summary>The sounds that go with a character's faces.</summary>
public interface IVoice
{
    /// <summary>The expressions that it has sounds for.</summary>
    HashSet<FaceExpression> FaceExpressions { get; }

    /// <summary>The sounds for an expression; null if it has none.</summary>
    AudioClipWithVolume[]? GetVoiceovers(FaceExpression? faceExpression);
}
