namespace VantoStore;

/// <summary>The data that the overlay's flows share.</summary>
public interface IStoreModel
{
    /// <summary>The parent's account.</summary>
    IAccountModel Account { get; }
}

/// <summary>What an app gives its overlay to work on.</summary>
public interface IAppModel
{
    /// <summary>Whether <see cref="Init"/> has run.</summary>
    bool IsInitialized { get; }

    /// <summary>The flows' data, once initialized.</summary>
    IStoreModel? Store { get; }

    /// <summary>Makes the data.</summary>
    void Init();
}

/// <summary>The model of an app with a single content.</summary>
public interface IStandaloneAppModel : IAppModel;

internal sealed class StandaloneAppModel : IStandaloneAppModel
{
    public bool IsInitialized => Store is not null;

    public IStoreModel? Store { get; private set; }

    public void Init() => Store = new StoreModel(new SignedOutAccountModel());
}

internal sealed record StoreModel(IAccountModel Account) : IStoreModel;
