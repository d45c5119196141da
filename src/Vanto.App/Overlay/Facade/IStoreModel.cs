namespace VantoStore;

/// <summary>The data that the overlay's flows share.</summary>
public interface IStoreModel
{
    /// <summary>The parent's account.</summary>
    IAccountModel Account { get; }

    /// <summary>Whether this is the first run of the app in which the overlay was made.</summary>
    bool IsFirstRun { get; }

    /// <summary>Whether the parent has consented to the use of their data, kept across runs.</summary>
    bool IsDataCollectionAllowed { get; set; }

    /// <summary>What a server tells the flows.</summary>
    IConfigModel Config { get; }

    /// <summary>Starts finding out whether there is a network, unless that is under way.</summary>
    IInternetReachabilityOperation CheckInternetReachability();
}
