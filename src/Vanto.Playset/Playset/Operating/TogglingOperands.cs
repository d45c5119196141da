using VantoPlayset.Proximity;
using VantoPlayset.Sockets;
using VantoPlayset.Toggles;

namespace VantoPlayset.Spots.Toggling;

/// <summary>The points at which something can be toggled.</summary>
public sealed class TogglingOperandProximityMap : ProximityPointMap<IProximityPoint>;

/// <summary>Provides the nearest map of such points above it.</summary>
public sealed class TogglingOperandProximityMapProvider : MoveableProximityPointMapProvider<TogglingOperandProximityMap>;

/// <summary>A point at which something can be toggled.</summary>
public sealed class TogglingOperandProximityPoint : MoveableProximityPoint
{
    [Authored] internal Component? m_ToggleRouterProvider;

    /// <summary>Who knows the toggles.</summary>
    public IToggleRouterProvider? ToggleRouterProvider => m_ToggleRouterProvider.As<IToggleRouterProvider>();
}

/// <summary>Takes each toggling point for the operand that it stands for.</summary>
public sealed class TogglingProximityPointProcessor : Component, IProximityPointProcessor
{
    public object? ProcessPoint(IProximityPoint point) => (point as TogglingOperandProximityPoint)?.ToggleRouterProvider;
}

/// <summary>Takes each piece for the toggling operand on its object.</summary>
public sealed class TogglingPieceProcessor : Component, ISocketContentsProcessor
{
    public object? ProcessContent(ISocketable content) => SocketableUtil.GetSocketable(content)?.Get<IToggleRouterProvider>();
}
