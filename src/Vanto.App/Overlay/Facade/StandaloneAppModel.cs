namespace VantoStore;

/// <summary>The model of this app, in which nobody is ever signed in.</summary>
internal sealed class StandaloneAppModel : IStandaloneAppModel
{
    public bool IsInitialized => Store is not null;

    public IStoreModel? Store { get; private set; }

    public void Init() => Store = new StoreModel(new SignedOutAccountModel());

    private sealed record StoreModel(IAccountModel Account) : IStoreModel
    {
        public IConfigModel Config { get; } = new ConfigModel();
    }
}
