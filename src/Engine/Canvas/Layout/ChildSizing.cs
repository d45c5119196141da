namespace Engine;

/// <summary>How the children of a <see cref="StackLayout"/> come by their size along one axis.</summary>
public enum ChildSizing
{
    /// <summary>Each gets what it asks for, as far as there is room.</summary>
    Wished,

    /// <summary>As <see cref="Wished"/>, and all of them grow until the group is full.</summary>
    Filling,

    /// <summary>Each keeps the size that it has.</summary>
    Own,
}
