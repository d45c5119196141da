namespace VantoStore;

/// <summary>The data that the overlay's flows share.</summary>
public interface IStoreModel
{
    /// <summary>The parent's account.</summary>
    IAccountModel Account { get; }

    /// <summary>What a server tells the flows.</summary>
    IConfigModel Config { get; }

    /// <summary>Starts finding out whether there is a network.</summary>
    IInternetReachabilityOperation CheckInternetReachability();
}
