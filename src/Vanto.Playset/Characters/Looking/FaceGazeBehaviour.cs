using VantoCore.Assignables;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>A gaze that knows its face itself, and can be handed one when a character is put together.</summary>
public abstract class FaceGazeBehaviour : GazeBehaviour, IAssignable<Face>
{
    [Authored] internal Face? m_Face;

    /// <summary>The face that looks.</summary>
    public Face? Face { get => m_Face.OrNull(); set => m_Face = value; }

    private protected override Face? LookingFace => Face;

    public void Assign(Face value) => m_Face = value;

    protected override void OnAuthored() => (m_MaxLookDistance, m_Face) = (1f, this.GetInChildren<Face>());
}
