using VantoKinlo.Creator.Views;

namespace VantoKinlo.Creator;

/// <summary>A step with several lists: the subcontroller at each position serves the view's list at the same one.</summary>
public abstract class TabbedStepController<TView, TSubcontroller> : OutfitStepController<TView, TSubcontroller>
    where TView : class, ICharacterCreatorStepView
    where TSubcontroller : OutfitListSubcontroller
{
    [Authored] internal TSubcontroller?[] m_Subcontrollers = [];

    private protected override IEnumerable<TSubcontroller> Subcontrollers => m_Subcontrollers.Where(static list => list.IsAlive())!;

    private protected TSubcontroller? SubcontrollerAt(int viewIndex) => m_Subcontrollers.ElementAtOrDefault(viewIndex).OrNull();

    private protected void OnOutfitOptionDidChange(int viewIndex, int index) => PickOutfit(SubcontrollerAt(viewIndex), index);

    /// <summary>Has every list ask its subcontroller for tiles, and connects those that have one.</summary>
    private protected void Connect(Action<int, TabOptionRequest> setRequest, Action<int> clearRequest, Action<int, TSubcontroller> relay)
    {
        foreach (var viewIndex in Enumerable.Range(0, m_Subcontrollers.Length))
        {
            setRequest(viewIndex, OnViewDidRequestOutfitOption);
            WhenDisabled(() => clearRequest(viewIndex));
            if (SubcontrollerAt(viewIndex) is { } list) relay(viewIndex, list);
        }
    }

    private void OnViewDidRequestOutfitOption(int subcontrollerIndex, int index, OptionCompletion? completed) =>
        SubcontrollerAt(subcontrollerIndex)?.OnViewDidRequestOutfitOption(index, completed);
}
