namespace VantoTouch;

/// <summary>Gives a touch area the place and size of a canvas rectangle, once before its first frame.</summary>
public sealed class FitTouchAreaToRectTransform : Component
{
    [Authored] internal TouchArea? m_TouchArea;
    [Authored] internal CanvasRect? m_RectTransform;

    /// <summary>The area that is fitted.</summary>
    public TouchArea? TouchArea => m_TouchArea.OrNull();

    /// <summary>The rectangle that it is fitted to.</summary>
    public CanvasRect? RectTransform => m_RectTransform.OrNull();

    /// <summary>The width of the rectangle, 0 without one.</summary>
    public float Width => RectTransform?.Size.X ?? 0f;

    /// <summary>The height of the rectangle, 0 without one.</summary>
    public float Height => RectTransform?.Size.Y ?? 0f;

    /// <summary>Puts the middle of the area on that of the rectangle.</summary>
    public void CenterTouchArea()
    {
        if (TouchArea is not { } area || RectTransform is not { } rect) return;
        var center = rect.Rect.Center.WithZ(0f);
        area.Center = area.Transform.PointToLocal(rect.Transform.PointToScene(center)).XY();
    }

    /// <summary>Gives the area the middle and the size of the rectangle.</summary>
    public void UpdateTouchAreaBounds()
    {
        if (TouchArea is not { } area || RectTransform is not { } rect) return;
        CenterTouchArea();
        area.Extents = area.Transform.VectorToLocal(rect.Transform.VectorToScene((rect.Size * 0.5f).WithZ(0f))).XY();
    }

    /// <summary>Takes a missing rectangle or area from the own object, and warns of what is not there either.</summary>
    public void CheckSerializedComponents()
    {
        if (this.Cached(ref m_RectTransform) is null) Log.Warning("m_RectTransform is not assigned in Inspector.", this);
        if (this.Cached(ref m_TouchArea) is null) Log.Warning("m_TouchArea is not assigned in Inspector.", this);
    }

    protected override void OnAuthored() => CheckSerializedComponents();

    protected override void OnFirstFrame() => UpdateTouchAreaBounds();
}
