namespace VantoPlayset.Pieces;

/// <summary>A part of a character through which others can ask it to make a face.</summary>
public interface IFaceReactionTrigger
{
    /// <summary>Asks for the face, and tells whether the character makes it.</summary>
    bool TriggerFaceReaction();
}
