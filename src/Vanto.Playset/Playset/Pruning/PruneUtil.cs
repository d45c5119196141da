namespace VantoPlayset.Sockets;

/// <summary>Asks the preventers of a socket.</summary>
public static class PruneUtil
{
    /// <summary>Whether no preventer of a socket minds that its pieces are thrown off; those on the pieces have no say.</summary>
    public static bool CanDetachContents(Socket? socket, Socket? stackBase) => socket is null
        || GetComponentsInChildrenUntil<IPrunePreventer, ISocketable>(socket).TrueForAll(it => it.CanDetachContents(socket, stackBase));

    /// <summary>The components of a type at and below another, active or not, without entering objects that carry an end type.</summary>
    public static List<TFind> GetComponentsInChildrenUntil<TFind, TEnd>(Component component) where TFind : class where TEnd : class
    {
        List<TFind> found = [];
        Collect(component.Transform);
        return found;

        void Collect(Transform place)
        {
            if (place.Object.Get<TEnd>() is not null) return;
            foreach (var candidate in place.Object.Components)
            {
                if (candidate is TFind match) found.Add(match);
            }

            for (var i = 0; i < place.ChildCount; i++) Collect(place.GetChild(i));
        }
    }
}
