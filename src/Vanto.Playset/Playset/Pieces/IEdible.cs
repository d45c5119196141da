using VantoPlayset.Sockets;

namespace VantoPlayset.Eating;

/// <summary>Something that may be food.</summary>
public interface IEdible : ISocketable
{
    /// <summary>Whether characters may eat it.</summary>
    bool IsEdible { get; }

    /// <summary>The colours of its crumbs.</summary>
    Rgba[] EdibleColors { get; }
}
