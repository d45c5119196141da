using VantoStore;
using static Nestwick.Studio.Controls;
using static VantoStore.AnimatedViewBase;

namespace Nestwick.Studio;

/// <summary>The template of a view for parents while it is being filled. <see cref="Frames"/> begins one.</summary>
internal class Frame<T> where T : View
{
    public Frame(TransitionType transition)
    {
        Root = OverlayParts.ViewFrame(typeof(T).Name, transition, transition).With(out T view);
        View = view;
    }

    /// <summary>The top object, which has the view.</summary>
    public Sketch Root { get; }

    public T View { get; }

    /// <summary>What lies on the card. It is as large as the design, so that <see cref="Controls.Placed"/> holds in it.</summary>
    public Sketch Card { get; } = Panel("Content");

    public static implicit operator Sketch(Frame<T> frame) => frame.Root;

    /// <summary>Puts things on the card.</summary>
    public Frame<T> Holding(params IEnumerable<Sketch> things)
    {
        Card.Holding(things);
        return this;
    }

    /// <summary>Adds the button in the upper left corner.</summary>
    public Frame<T> WithBack(out CanvasButton button) => InCorner("ButtonBack", CanvasAlignment.UpperLeft, out button);

    /// <summary>Adds the button in the upper right corner.</summary>
    public Frame<T> WithClose(out CanvasButton button) => InCorner("ButtonClose", CanvasAlignment.UpperRight, out button);

    /// <summary>Gives the view its references, once the whole tree stands.</summary>
    public Frame<T> Wired(Action<T> wire)
    {
        Root.Then(_ => wire(View));
        return this;
    }

    private Frame<T> InCorner(string drawing, CanvasAlignment corner, out CanvasButton button)
    {
        var offset = (Vector2.One - 2f * corner.ToShares()) * new Vector2(28f, 26f);
        Root.Holding(Thing(drawing).With<CanvasRect>(area => area.Pin(corner, new(88f), offset)).Picturing(drawing).With(out button));
        return this;
    }
}
