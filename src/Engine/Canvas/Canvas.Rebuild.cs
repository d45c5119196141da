namespace Engine;

// At rest a rebuild compares a few values for the canvas and one rectangle for each graphic, and that is all.
public sealed partial class Canvas
{
    private readonly List<CanvasGraphic> m_Graphics = [];
    private readonly List<CanvasRect> m_Rects = [];

    private long m_CollectedAt = -1;
    private string? m_Language;

    /// <summary>Whether anything that the layout depends on has changed; only the outermost canvas is told.</summary>
    internal bool IsLayoutDirty { get; set; }

    /// <summary>Brings size, layout and geometry of the whole canvas up to date now, as happens anyway before it is drawn.</summary>
    public void RebuildNow()
    {
        if (Root is { IsOn: true } root) root.Rebuild();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Stage.Current.Preparing += Rebuild;
        if (Root == this) FitToScreen();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Stage.Current.Preparing -= Rebuild;
    }

    private void Rebuild()
    {
        if (Root != this) return;

        FitToScreen();
        if (m_CollectedAt != Object.ChangedAt || m_Language != SystemFonts.Language) Collect();
        if (IsLayoutDirty)
        {
            CanvasLayout.RebuildNow(Transform);
            IsLayoutDirty = false;
        }

        for (var i = 0; i < m_Graphics.Count; i++) m_Graphics[i].RebuildIfDirty();
    }

    private void Collect()
    {
        (m_CollectedAt, m_Language, IsLayoutDirty) = (Object.ChangedAt, SystemFonts.Language, true);
        Object.GetAllInChildren(into: m_Graphics);
        foreach (var rect in Object.GetAllInChildren(into: m_Rects)) rect.Refresh();
    }
}
