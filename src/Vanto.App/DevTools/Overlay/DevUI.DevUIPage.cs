namespace VantoDebug;

public sealed partial class DevUI
{
    /// <summary>Draws a page inside the window's scroll view.</summary>
    public delegate void DrawPage(DevUIPage page);

    /// <summary>Draws over the window, after it is closed off: the open lists of a page's popups.</summary>
    public delegate void PostDrawPage(DevUIPage page);

    /// <summary>One entry of the window's list of pages.</summary>
    public sealed class DevUIPage(string name, DrawPage? onPageDraw, PostDrawPage? onPostPageDraw = null)
    {
        /// <summary>What the list calls it.</summary>
        public string Name => name;

        /// <summary>Its owner; the page goes when that does.</summary>
        public Node? ContextObject { get; init; }

        /// <summary>The objects of a group page, which has no owner.</summary>
        public List<SceneObject>? ContextGroup { get; init; }

        /// <summary>Draws it.</summary>
        public DrawPage? OnPageDraw => onPageDraw;

        /// <summary>Draws over it.</summary>
        public PostDrawPage? OnPostPageDraw => onPostPageDraw;

        /// <summary>How far it is scrolled.</summary>
        public Vector2 Scroller { get; set; }

        /// <summary>Its scroll view at the last repaint, in GUI units from the corner of the screen.</summary>
        public Rect LastRect { get; internal set; }

        /// <summary>Whether it has nothing to draw with, or nothing to be about.</summary>
        public bool IsInvalid => OnPageDraw is null || (!ContextObject.IsAlive() && ContextGroup is null);
    }
}
