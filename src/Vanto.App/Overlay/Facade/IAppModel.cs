namespace VantoStore;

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
