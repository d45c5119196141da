namespace VantoStore;

/// <summary>What a server tells the overlay's flows, and what is remembered of that.</summary>
public interface IConfigModel
{
    /// <summary>The last version that the update prompt announced, kept across runs; none if there was none.</summary>
    string? LastUpdateVersionDisplayed { get; set; }

    /// <summary>Asks the server.</summary>
    IDefineFlowOperation DefineFlow();

    /// <summary>Forgets what is remembered.</summary>
    void ClearData();
}
