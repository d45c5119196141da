using VantoKinlo.Creator.Views;

namespace VantoKinlo.Creator;

/// <summary>A step with a list of styles and a wheel for the colours of the selected one.</summary>
public abstract class ColoredStepController<TView, TSubcontroller> : SingleListStepController<TView, TSubcontroller>
    where TView : class, ICharacterCreatorStepView
    where TSubcontroller : ColoredSubcontroller
{
    private protected void Connect(ColorWheel wheel, PickEvent picks)
    {
        if (Subcontroller is not { } subcontroller) return;
        Relay(subcontroller, wheel);
        Listen(picks, index =>
        {
            if (IsOkToSetColor(Subcontroller)) PickColor(subcontroller, index);
        });
    }

    private protected virtual void PickColor(TSubcontroller list, int index) => Apply(list, list.GetOutfitWithColorIndex(index));
}
