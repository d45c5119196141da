namespace VantoMixpanelBinding;

/// <summary>An event for the <see cref="FirebaseWrapper"/>, which keeps none of its parameters.</summary>
public sealed class FirebaseEvent
{
    /// <summary>Takes a text.</summary>
    public void AddParameter(string parameterName, string value) { }

    /// <summary>Takes a whole number.</summary>
    public void AddParameter(string parameterName, long value) { }

    /// <summary>Takes a number.</summary>
    public void AddParameter(string parameterName, double value) { }
}
