/*
 * Draws cameras to their targets and composes the screen. DrawScreen sorts the cameras, passes
 * those that are on to Render, then puts the overlay drawables and the GUI picture on top;
 * TakePicture does the same and reads the result back. Render queues what a camera sees, draws it
 * and then runs the callbacks. Since callbacks may render again, the shared queue is used from a
 * remembered start and DrawingCamera is put back afterwards.
 */
namespace Engine;

internal sealed partial class Stage
{
    private readonly DrawQueue m_Queue = new();
    private readonly List<Camera> m_CamerasInOrder = [];

    private bool m_IsDrawingScreen;

    public event Action<Camera>? DrewScene;

    public Camera? DrawingCamera { get; private set; }

    /// <summary>Draws the screen as things stand and fetches it, without counting that as anything being seen.</summary>
    public Texture TakePicture()
    {
        Guarded.Run(Preparing);
        // DrawScreen's own scope ends when it returns, so this one keeps the screen as the target
        // for ReadPixels.
        using var screen = Painter.Into(null);
        DrawScreen(notesSeen: false);
        return Painter.ReadPixels(PixelArea.Of(Painter.Target), opaque: true);
    }

    public void Render(Camera camera, bool notesSeen = false)
    {
        var sight = new Sight(camera);
        var viewport = PixelArea.Of(camera.PixelRect);
        // An empty viewport ends here, before any wipe, event or listener.
        if (viewport.IsEmpty) return;

        using var scope = new Painter.Scope(new(camera.Target ?? Painter.Screen, viewport, sight.ToClip));
        Painter.Wipe(camera.Clear == CameraClear.Background ? camera.Background : null);

        // Entries below this index belong to a render still under way.
        var first = m_Queue.Count;
        for (var i = 0; i < m_Drawables.Count; i++)
        {
            var drawable = m_Drawables[i];
            if (!sight.Sees(drawable)) continue;
            // Only ever sets the mark, so a render that doesn't note leaves earlier sightings
            // alone.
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
            DrawingCamera = outer;
        }
    }

    private static void RaisePostRender(Camera camera)
    {
        for (var i = 0; i < camera.Object.Components.Length; i++)
        {
            if (camera.Object.Components[i] is IPostRenderListener listener and Component { Enabled: true })
                Guarded.Run(static told => told.listener.OnPostRender(told.camera), (listener, camera));
        }
    }

    private void DrawScreen(bool notesSeen)
    {
        // Checked before the try, so a refused nested call leaves the running draw's flag set.
        if (m_IsDrawingScreen) throw new InvalidOperationException("The screen cannot be drawn while it is being drawn.");
        using var screen = Painter.Into(null);
        m_IsDrawingScreen = true;
        try
        {
            SortCameras();
            if (!m_CamerasInOrder.Exists(CoversScreen)) Painter.Clear(Rgba.Black);
            // Walks the sorted copy, so callbacks may change m_Cameras meanwhile.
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
            // With orders 0 and 1 placed, another 0 moves from place 2 to 1 and stops behind its
            // equal.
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

        // Without overlays the wipe is skipped too.
        if (m_Queue.Count == first) return;
        Painter.Wipe(null);
        m_Queue.DrawFrom(first);
    }
}
