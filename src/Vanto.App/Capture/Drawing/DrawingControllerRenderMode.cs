namespace VantoDrawing;

/// <summary>When a <see cref="DrawingController"/> has its tool draw: after each camera, after all updates, or only when told.</summary>
public enum DrawingControllerRenderMode { AfterObjectsRendered = 0, AfterUpdate = 1, Manual = 2 }
