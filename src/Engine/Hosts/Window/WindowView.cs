namespace Engine;

/// <summary>Where the game's 16:9 view lies in a window of any shape.</summary>
/// <param name="Window">All pixels of the window.</param>
/// <param name="Points">The window's size in the units of mouse events, which are not pixels on a dense screen.</param>
internal readonly record struct WindowView(PixelArea Window, Vector2 Points)
{
    private const float Aspect = 16f / 9f;

    /// <summary>The largest area of the game's shape, in the middle; the rest is bars.</summary>
    public PixelArea View
    {
        get
        {
            var width = Math.Max(Math.Min(Window.Width, Maths.RoundToInt(Window.Height * Aspect)), 1);
            var height = Math.Max(Math.Min(Window.Height, Maths.RoundToInt(Window.Width / Aspect)), 1);
            return new((Window.Width - width) / 2, (Window.Height - height) / 2, width, height);
        }
    }

    /// <summary>The pixel of the view at a share of the window from its top left; on a bar, the nearest one.</summary>
    public Vector2 AtShare(float x, float y)
    {
        var view = View.ToRect();
        return Vector2.Clamp(new Vector2(x, 1f - y) * Window.ToRect().Size - view.Min, default, view.Size - Vector2.One);
    }

    /// <summary>The pixel of the view under the mouse.</summary>
    public Vector2 AtPoint(float x, float y) => AtShare(x / Points.X, y / Points.Y);

    /// <summary>Pixels of the view in the units of mouse events, from the top left of the window.</summary>
    public Rect ToPoints(Rect pixels)
    {
        var (corner, scale) = (View.ToRect().Min, Points / Window.ToRect().Size);
        return new(new Vector2(corner.X + pixels.X, Window.Height - corner.Y - pixels.YMax) * scale, pixels.Size * scale);
    }
}
