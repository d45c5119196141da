namespace VantoLayout;

/// <summary>Places or sizes scene content against the screen. One that has applied itself does so again when the window changes.</summary>
public abstract class LayoutComponent : Component
{
    /// <summary>Whether it applies itself when its object is created.</summary>
    [Authored] public bool ApplyOnAwake;

    /// <summary>Whether it applies itself before its first frame.</summary>
    [Authored] public bool ApplyOnStart;

    /// <summary>Whether it applies itself in every frame.</summary>
    [Authored] public bool ApplyOnUpdate;

    /// <summary>A hint for authoring tools; the game does not read it.</summary>
    [Authored] public bool ShowOptionsInEditor;

    private (Vector2 Size, Rect SafeArea, float Dpi)? m_AppliedFor;

    private static (Vector2, Rect, float) Window => (Display.Size, Display.SafeArea, Display.Dpi);

    /// <summary>Lays the component out once.</summary>
    public virtual void Apply() { }

    /// <summary>Restores the values that an author starts from.</summary>
    public virtual void Reset()
    {
        ApplyOnAwake = true;
        ApplyOnStart = false;
        ApplyOnUpdate = false;
        ShowOptionsInEditor = false;
    }

    protected override void OnAuthored() => Reset();

    protected override void OnCreated()
    {
        if (Enabled && ApplyOnAwake) ApplyForWindow();
    }

    protected override void OnFirstFrame()
    {
        if (ApplyOnStart) ApplyForWindow();
    }

    // Comparing, rather than listening for the resize, also catches one that came while the object was switched off.
    protected override void OnFrame()
    {
        if (ApplyOnUpdate || (m_AppliedFor is { } applied && applied != Window)) ApplyForWindow();
    }

    private void ApplyForWindow()
    {
        m_AppliedFor = Window;
        Apply();
    }
}
