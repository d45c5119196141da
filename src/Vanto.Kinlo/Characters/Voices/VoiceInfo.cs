/*
 * Holds a voice as an authored table of expressions and clips, which VoiceApplier reads in two
 * passes: first the set of expressions to copy, then the clips for each one.
 */
using VantoPlayset.Rigs;

namespace VantoKinlo.Content;

/// <summary>A voice that records name by its id.</summary>
public sealed class VoiceInfo : Asset, IKinloResource, IVoice
{
    [Authored, AssetGuid] internal string? m_Identifier;
    [Authored] internal VoiceReplacement[] m_VoiceReplacements = [];

    public string? Identifier => m_Identifier;

    public HashSet<FaceExpression> FaceExpressions =>
        [.. m_VoiceReplacements.Select(entry => entry.m_FaceExpression.OrNull()).OfType<FaceExpression>()];

    /// <summary>
    /// The first matching entry wins. Without a match, Find returns a default struct, whose clips
    /// are null.
    /// </summary>
    public AudioClipWithVolume[]? GetVoiceovers(FaceExpression? faceExpression) =>
        Array.Find(m_VoiceReplacements, entry => entry.m_FaceExpression == faceExpression).m_Voiceovers;

    /// <summary>An expression, and its sounds in this voice.</summary>
    public struct VoiceReplacement
    {
        [Authored] internal FaceExpression? m_FaceExpression;
        [Authored] internal AudioClipWithVolume[]? m_Voiceovers;
    }
}
