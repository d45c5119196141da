namespace VantoStore;

/// <summary>The model of an app with a single content.</summary>
public interface IStandaloneAppModel : IAppModel;
