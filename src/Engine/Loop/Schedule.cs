namespace Engine;

/// <summary>Which components the frame visits. One whose type overrides none of the recurring callbacks is never looked at.</summary>
internal static class Schedule
{
    private const Callbacks Recurring = Callbacks.Input | Callbacks.FixedStep | Callbacks.Frame | Callbacks.AfterUpdate;

    private static readonly List<Component> s_Newcomers = [];

    public static CallbackList Input { get; } = new(Callbacks.Input);

    public static CallbackList FixedStep { get; } = new(Callbacks.FixedStep);

    public static CallbackList Frame { get; } = new(Callbacks.Frame);

    public static CallbackList AfterUpdate { get; } = new(Callbacks.AfterUpdate);

    private static CallbackList[] All { get; } = [Input, FixedStep, Frame, AfterUpdate];

    /// <summary>Takes note that a component went on or off.</summary>
    public static void NoteSwitch(Component component)
    {
        if (!component.Kind.Has(Recurring | Callbacks.Gui | Callbacks.FirstFrame)) return;
        if (component is { IsOn: true, HadFirstFrame: false }) s_Newcomers.Add(component);
        foreach (var list in All) list.NoteSwitch(component);
        if (component.IsOn && component.Kind.Has(Callbacks.Gui)) GuiSystem.Current.Add(component);
    }

    public static void RunFirstFrames()
    {
        var count = s_Newcomers.Count;
        for (var i = 0; i < count; i++)
        {
            var component = s_Newcomers[i];
            if (!component.IsOn || component.HadFirstFrame || Destruction.IsDoomed(component))
            {
                // A doomed one may yet be moved out of its tree, and then it is owed its first frame.
                if (component is { IsOn: true, HadFirstFrame: false }) s_Newcomers.Add(component);
                continue;
            }

            component.HadFirstFrame = true;
            if (component.Kind.Has(Callbacks.FirstFrame)) component.Raise(Callbacks.FirstFrame);
        }

        s_Newcomers.RemoveRange(0, count);
    }

    /// <summary>Tells every woken component on an active object of something rare.</summary>
    public static void Broadcast(Callbacks callback, bool flag = false)
    {
        foreach (var component in World.FindAll<Component>())
        {
            if (component.Kind.Has(callback) && component is { WasCreated: true, Life: < Life.Dying }) component.Raise(callback, flag);
        }
    }

    public static void Sweep()
    {
        foreach (var list in All) list.Sweep();
    }
}
