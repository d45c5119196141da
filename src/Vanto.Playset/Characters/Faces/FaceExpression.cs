namespace VantoPlayset.Rigs;

/// <summary>One look of a face: a mesh for each kind of part, and what the character may say with it.</summary>
public sealed class FaceExpression : Asset
{
    [Authored] internal bool m_IsLoop;
    [Authored] internal AudioClipWithVolume[]? m_Voiceovers = [];
    [Authored] internal TriangleMesh?[] m_Meshes = new TriangleMesh?[Enum.GetValues<FacePartKey>().Length];

    /// <summary>Whether a <see cref="Behaviours.FaceAudioBehaviour"/> repeats the voice.</summary>
    public bool IsLoop => m_IsLoop;

    /// <summary>The voice clips.</summary>
    public AudioClipWithVolume[]? Voiceovers { get => m_Voiceovers; set => m_Voiceovers = value; }

    /// <inheritdoc cref="GetRandomVoiceover"/>
    public AudioClipWithVolume Audio => GetRandomVoiceover();

    /// <summary>The mesh for a kind of part, or null.</summary>
    public TriangleMesh? GetMesh(FacePartKey key) => (uint)key < m_Meshes.Length ? m_Meshes[(int)key] : null;

    /// <summary>One of the voice clips by chance; an empty record if there is none.</summary>
    public AudioClipWithVolume GetRandomVoiceover() => m_Voiceovers is [_, ..] clips ? clips[Dice.Range(0, clips.Length)] : default;
}
