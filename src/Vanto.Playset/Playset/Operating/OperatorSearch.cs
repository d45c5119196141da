namespace VantoPlayset.Spots;

/// <summary>Offers the operators that it found at some places when it was first asked.</summary>
public sealed class OperatorSearch : Component, IOperatorsProvider
{
    [Authored] internal Transform?[] m_SearchLocations = [];
    [Authored] internal bool m_IncludeChildren;
    private List<IOperator>? m_Operators;

    /// <summary>Where it looks.</summary>
    public IReadOnlyList<Transform?> SearchLocations => m_SearchLocations;

    /// <summary>Whether it also looks at what is active below those places.</summary>
    public bool IncludeChildren => m_IncludeChildren;

    public IEnumerable<IOperator> Value => m_Operators ??= [.. m_SearchLocations.SelectMany(OperatorsAt).Distinct()];

    private List<IOperator> OperatorsAt(Transform? place) =>
        !place.IsAlive() ? [] : m_IncludeChildren ? place.Object.GetAllInChildren<IOperator>() : place.Object.GetAll<IOperator>();
}
