namespace VantoStore;

/// <summary>Takes the back key.</summary>
public interface IEscapeButtonListener
{
    /// <summary>Runs in the frame in which the key went down.</summary>
    void OnEscapeButtonPressed();
}
