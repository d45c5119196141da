using VantoKinlo.Creator.Views;

namespace VantoKinlo.Creator;

/// <summary>A view's list of options, whatever its interface calls the members.</summary>
internal sealed record OptionList(
    Action<CreatorOptionDetail[], int> Initialize, Action<int, bool> Select, Action<int> WasModified, Action Clear);

/// <summary>A view's wheel of colours, whatever its interface calls the members.</summary>
internal sealed record ColorWheel(Action<Rgba[], int> Initialize, Action<int, bool> Select, Action Clear);

/// <summary>A view's event for picks, whatever its interface calls it.</summary>
internal sealed record PickEvent(Action<Action<ICharacterCreatorStepView, int>> Add, Action<Action<ICharacterCreatorStepView, int>> Remove);
