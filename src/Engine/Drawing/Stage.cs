namespace Engine;

/// <summary>The enabled cameras and drawables of a run, and the part of the frame that shows them.</summary>
internal sealed partial class Stage
{
    private static readonly PerRun<Stage> s_Current = new(() => new());

    private readonly List<Camera> m_Cameras = [];
    private readonly List<Drawable> m_Drawables = [];
    private readonly List<Drawable> m_Changed = [];
    private readonly List<IVisibilityListener> m_Listeners = [];
    private long m_LastSerial;

    /// <summary>Raised before anything is culled or drawn, in every frame and for every picture: the time to rebuild meshes.</summary>
    public event Action? Preparing;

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

    public void Add(Camera camera) => m_Cameras.Add(camera);

    public void Remove(Camera camera) => m_Cameras.Remove(camera);

    public void Add(Drawable drawable)
    {
        if (drawable.Serial == 0) drawable.Serial = ++m_LastSerial;
        drawable.Slot = m_Drawables.Count;
        m_Drawables.Add(drawable);
    }

    public void Remove(Drawable drawable)
    {
        if (drawable.Slot < 0) return;
        var last = m_Drawables[^1];
        m_Drawables[last.Slot = drawable.Slot] = last;
        m_Drawables.RemoveAt(m_Drawables.Count - 1);
        (drawable.Slot, drawable.IsSeen) = (-1, false);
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
        m_Changed.RemoveRange(0, count);
    }

    private void Tell(Drawable drawable)
    {
        if (drawable.IsVisible == drawable.IsSeen) return;
        var isVisible = drawable.IsVisible = drawable.IsSeen;
        if (!drawable.Object.IsAlive()) return;

        foreach (var listener in drawable.Object.GetAll(m_Listeners))
        {
            if (listener.IsAlive()) Guarded.Run(static told => told.listener.OnVisibilityChanged(told.isVisible), (listener, isVisible));
        }

        m_Listeners.Clear();
    }
}
