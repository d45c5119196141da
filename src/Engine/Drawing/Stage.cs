/*
 * Keeps the registered cameras and drawables, works out which drawables some camera sees, and
 * draws the screen from them. ShowFrame is the path of a frame: it clears the seen marks, sets
 * them again either by rendering or by looking alone, and then compares them with the visibility
 * last told to listeners. Render does the work for one camera and can be called by itself, while
 * DrawScreen runs the cameras in order and puts overlays and the GUI picture on top. All draws
 * share one queue, so each draw remembers where its own entries begin.
 */
namespace Engine;

/// <summary>The enabled cameras and drawables of a run, and the part of the frame that shows them.</summary>
internal sealed class Stage
{
    private static readonly PerRun<Stage> s_Current = new(() => new());

    private readonly List<Camera> m_Cameras = [];
    private readonly List<Drawable> m_Drawables = [];
    /// <summary>
    /// Drawables whose visibility may have to be told. One can be in here twice, for instance if
    /// removed and added again within a frame; Tell ignores the second entry.
    /// </summary>
    private readonly List<Drawable> m_Changed = [];
    private readonly List<IVisibilityListener> m_Listeners = [];
    private readonly DrawQueue m_Queue = new();
    private readonly List<Camera> m_CamerasInOrder = [];

    private long m_LastSerial;
    private bool m_IsDrawingScreen;

    /// <summary>Raised before anything is culled or drawn, in every frame and for every picture: the time to rebuild meshes.</summary>
    public event Action? Preparing;

    public event Action<Camera>? DrewScene;

    public static Stage Current => s_Current.Value;

    public Camera? MainCamera
    {
        get
        {
            foreach (var camera in m_Cameras)
            {
                if (camera.IsMain) return camera;
            }

            return null;
        }
    }

    public Camera? DrawingCamera { get; private set; }

    public void Add(Camera camera) => m_Cameras.Add(camera);

    public void Remove(Camera camera) => m_Cameras.Remove(camera);

    public void Add(Drawable drawable)
    {
        // A serial is given once and survives removal, so a drawable that is added again keeps its
        // number. Counting starts at 1, as 0 means none yet.
        if (drawable.Serial == 0) drawable.Serial = ++m_LastSerial;
        drawable.Slot = m_Drawables.Count;
        m_Drawables.Add(drawable);
    }

    /// <summary>
    /// Takes constant time by moving the last drawable into the gap: with four in the list,
    /// removing slot 1 puts the one from slot 3 there. List order is therefore not the order of
    /// adding.
    /// </summary>
    public void Remove(Drawable drawable)
    {
        if (drawable.Slot < 0) return;
        var last = m_Drawables[^1];
        last.Slot = drawable.Slot;
        m_Drawables[last.Slot] = last;
        m_Drawables.RemoveAt(m_Drawables.Count - 1);
        (drawable.Slot, drawable.IsSeen) = (-1, false);
        // NoteVisibility walks the list, which no longer holds this drawable, so its disappearance
        // has to be queued here.
        if (drawable.IsVisible) m_Changed.Add(drawable);
    }

    /// <summary>Finds out what is seen, draws it if somebody is looking, and then tells of changes.</summary>
    public void ShowFrame(bool draws)
    {
        Guarded.Run(Preparing);
        Annotations.Age();
        foreach (var drawable in m_Drawables) drawable.IsSeen = false;
        if (draws) DrawScreen(notesSeen: true);
        else
        {
            foreach (var camera in m_Cameras) Look(camera);
        }

        NoteVisibility();
    }

    /// <summary>Draws the screen as things stand and fetches it, without counting that as anything being seen.</summary>
    public Texture TakePicture()
    {
        Guarded.Run(Preparing);
        // Held until the pixels are read, because DrawScreen closes its own scope before it
        // returns.
        using var screen = Painter.Into(null);
        DrawScreen(notesSeen: false);
        return Painter.ReadPixels(PixelArea.Of(Painter.Target), opaque: true);
    }

    public void Render(Camera camera, bool notesSeen = false)
    {
        var sight = new Sight(camera);
        var viewport = PixelArea.Of(camera.PixelRect);
        // An empty viewport ends the render before anything is marked as seen or any callback is
        // raised.
        if (viewport.IsEmpty) return;

        using var scope = new Painter.Scope(new(camera.Target ?? Painter.Screen, viewport, sight.ToClip));
        Painter.Wipe(camera.Clear == CameraClear.Background ? camera.Background : null);

        var first = m_Queue.Count;
        for (var i = 0; i < m_Drawables.Count; i++)
        {
            var drawable = m_Drawables[i];
            if (!sight.Sees(drawable)) continue;
            // Only ever adds a mark, so a camera that misses the drawable does not undo what an
            // earlier one saw.
            drawable.IsSeen |= notesSeen;
            m_Queue.Add(drawable, sight.DepthOf(drawable));
        }

        (var outer, DrawingCamera) = (DrawingCamera, camera);
        try
        {
            m_Queue.DrawFrom(first);
            Annotations.DrawFor(camera);
            Guarded.Run(DrewScene, camera);
            RaisePostRender(camera);
        }
        finally
        {
            // Restores the camera of an enclosing render, if there is one, even when drawing
            // throws.
            DrawingCamera = outer;
        }
    }

    private void Look(Camera camera)
    {
        var sight = new Sight(camera);
        for (var i = 0; i < m_Drawables.Count; i++)
        {
            var drawable = m_Drawables[i];
            if (!drawable.IsSeen) drawable.IsSeen = sight.Sees(drawable);
        }
    }

    private void NoteVisibility()
    {
        foreach (var drawable in m_Drawables)
        {
            if (drawable.IsSeen != drawable.IsVisible) m_Changed.Add(drawable);
        }

        // Listeners clone and destroy; what they switch off is told of in the next frame.
        var count = m_Changed.Count;
        for (var i = 0; i < count; i++) Tell(m_Changed[i]);
        // Drops just the entries that were told. If three were queued and a listener switched off
        // one more, that fourth stays for the next frame.
        m_Changed.RemoveRange(0, count);
    }

    private void Tell(Drawable drawable)
    {
        if (drawable.IsVisible == drawable.IsSeen) return;
        // Recorded before the check for life, so the two flags agree even when nobody is left to
        // tell.
        var isVisible = drawable.IsVisible = drawable.IsSeen;
        if (!drawable.Object.IsAlive()) return;

        foreach (var listener in drawable.Object.GetAll(m_Listeners))
        {
            // Checked for each listener in turn, since an earlier one may have destroyed it.
            if (listener.IsAlive()) Guarded.Run(static told => told.listener.OnVisibilityChanged(told.isVisible), (listener, isVisible));
        }

        m_Listeners.Clear();
    }

    private static void RaisePostRender(Camera camera)
    {
        // The length is read again at each step, as a listener may change the components.
        for (var i = 0; i < camera.Object.Components.Length; i++)
        {
            if (camera.Object.Components[i] is IPostRenderListener listener and Component { Enabled: true })
                Guarded.Run(static told => told.listener.OnPostRender(told.camera), (listener, camera));
        }
    }

    private void DrawScreen(bool notesSeen)
    {
        // Drawing the screen again from a camera callback would refill m_CamerasInOrder while it
        // is being enumerated. The throw comes before the try, so the outer call's flag stays set.
        if (m_IsDrawingScreen) throw new InvalidOperationException("The screen cannot be drawn while it is being drawn.");
        using var screen = Painter.Into(null);
        m_IsDrawingScreen = true;
        try
        {
            SortCameras();
            if (!m_CamerasInOrder.Exists(CoversScreen)) Painter.Clear(Rgba.Black);
            foreach (var camera in m_CamerasInOrder)
            {
                if (camera.IsOn) Render(camera, notesSeen);
            }

            DrawOverlays();
            GuiPass.Current.Picture.Replay();
        }
        finally
        {
            m_IsDrawingScreen = false;
        }

        static bool CoversScreen(Camera camera) => camera is { Target: null, Clear: CameraClear.Background, Viewport: (0f, 0f, 1f, 1f) };
    }

    /// <summary>Sorts by insertion, which keeps cameras of equal order as they were enabled.</summary>
    private void SortCameras()
    {
        m_CamerasInOrder.Clear();
        foreach (var camera in m_Cameras)
        {
            // Goes back only past greater orders. With orders 1, 0, 1 the last camera stops behind
            // the first 1, giving 0, 1, 1; later ones draw over earlier ones.
            var place = m_CamerasInOrder.Count;
            while (place > 0 && m_CamerasInOrder[place - 1].Order > camera.Order) place--;
            m_CamerasInOrder.Insert(place, camera);
        }
    }

    private void DrawOverlays()
    {
        var first = m_Queue.Count;
        foreach (var drawable in m_Drawables)
        {
            if (drawable.IsOverlay) m_Queue.Add(drawable, 0f);
        }

        // Without overlays nothing was queued, and the wipe is skipped too.
        if (m_Queue.Count == first) return;
        Painter.Wipe(null);
        m_Queue.DrawFrom(first);
    }
}
