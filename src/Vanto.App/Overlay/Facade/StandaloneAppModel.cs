namespace VantoStore;

/// <summary>The model of this app.</summary>
internal sealed class StandaloneAppModel : IStandaloneAppModel
{
    public bool IsInitialized => Store is not null;

    public IStoreModel? Store { get; private set; }

    public void Init() => Store = new StoreModel();

    private sealed class StoreModel : IStoreModel
    {
        private readonly AccountChooser m_Accounts = new();

        public IAccountModel Account => m_Accounts.Account;

        public IConfigModel Config { get; } = new ConfigModel();

        public IInternetReachabilityOperation CheckInternetReachability() => new InternetReachabilityOperation();
    }
}
