namespace VantoStore;

/// <summary>A question to the server of the <see cref="IConfigModel"/>, which a task can wait on.</summary>
public interface IDefineFlowOperation : IWaitable
{
    /// <summary>How far it has come.</summary>
    DefineFlowOperationState State { get; }

    /// <summary>The announced version, once it is complete.</summary>
    UpdateVersionFlow? UpdateVersionFlow { get; }
}
