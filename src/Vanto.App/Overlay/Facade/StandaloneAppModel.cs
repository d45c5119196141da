/*
 * Holds the overlay's shared data, which exists only once Init has run. Flags live in the
 * preferences and outlast the run; the account and the network check are held in memory.
 */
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
        private InternetReachabilityOperation? m_Reachability;

        /// <summary>
        /// Without a stored key this writes 1; with one it writes 0. A second Init in the same run
        /// therefore ends the first run too.
        /// </summary>
        public StoreModel() => SetFlag(nameof(IsFirstRun), !Preferences.Has(KeyOf(nameof(IsFirstRun))));

        public IAccountModel Account => m_Accounts.Account;

        public bool IsFirstRun => Preferences.GetInt(KeyOf(nameof(IsFirstRun)), 1) == 1;

        public bool IsDataCollectionAllowed
        {
            get => Preferences.GetInt(KeyOf(nameof(IsDataCollectionAllowed))) == 1;
            set
            {
                SetFlag(nameof(IsDataCollectionAllowed), value);
                Preferences.Save();
            }
        }

        public IConfigModel Config { get; } = new ConfigModel();

        /// <summary>
        /// Callers share a check while it is waiting; a finished one is replaced by a new one.
        /// </summary>
        public IInternetReachabilityOperation CheckInternetReachability() =>
            m_Reachability is { KeepWaiting: true } running ? running : m_Reachability = new();

        /// <summary>
        /// The doubled braces leave a literal {0} in the text. Names come from the properties, so
        /// renaming one loses its stored value.
        /// </summary>
        private static string KeyOf(string name) => AppPrefsUtil.AppendAppPrefsPrefix($"{{0}}.Store.StoreModel.{name}");

        private static void SetFlag(string name, bool isSet) => Preferences.SetInt(KeyOf(name), isSet ? 1 : 0);
    }
}
