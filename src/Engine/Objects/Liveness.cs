using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>Lets a reference to something destroyed count as absent, which <c>null</c> tests alone cannot.</summary>
public static class Liveness
{
    /// <summary>Whether the reference is set and, if it is a node, not destroyed.</summary>
    public static bool IsAlive([NotNullWhen(true)] this object? value) => value is Node node ? node.Life != Life.Dead : value is not null;

    /// <inheritdoc cref="IsAlive(object?)"/>
    public static bool IsAlive([NotNullWhen(true)] this Node? node) => node is { Life: not Life.Dead };

    /// <summary>The reference, or null if it was destroyed: for use with <c>?.</c> and <c>??</c>.</summary>
    public static T? OrNull<T>(this T? value) where T : class => value.IsAlive() ? value : null;

    /// <summary>The node in a role, or null if it is absent or does not play that role.</summary>
    public static T? As<T>(this Node? node) where T : class => node.IsAlive() ? node as T : null;
}
