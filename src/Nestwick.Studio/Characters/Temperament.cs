namespace Nestwick.Studio;

/// <summary>How a character behaves.</summary>
/// <param name="View">How far to either side it notices what is held.</param>
/// <param name="Attention">The seconds for which it goes on looking at what has been let go.</param>
/// <param name="Blink">The seconds from one blink to the next.</param>
/// <param name="Reacts">The chance that it makes a face when it is put somewhere or given something.</param>
/// <param name="Breaths">Its breaths a second.</param>
/// <param name="IsCheerful">Whether it smiles when left alone.</param>
public sealed record Temperament(
    float View = 4f, float Attention = 1f, float Blink = 4f, float Reacts = 0.4f, float Breaths = 0.35f, bool IsCheerful = true);
