namespace VantoLayout;

/// <summary>A drawing of one cut-out.</summary>
public interface IOverlayElement
{
    /// <summary>The cut-out that it draws.</summary>
    OverlayType OverlayType { get; }

    /// <summary>Shows the drawing.</summary>
    void Activate();

    /// <summary>Hides the drawing.</summary>
    void Deactivate();
}
