namespace VantoStore;

/// <summary>How far an <see cref="IDefineFlowOperation"/> has come.</summary>
public enum DefineFlowOperationState { Unknown = 0, Running = 1, Complete = 2, Error = 3 }
