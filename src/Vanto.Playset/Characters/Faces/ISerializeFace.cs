namespace VantoPlayset.Rigs;

/// <summary>Marks the components that keep an authored reference to a face.</summary>
public interface ISerializeFace;
