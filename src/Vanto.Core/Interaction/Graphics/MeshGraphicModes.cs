namespace VantoUI;

/// <summary>What colours a <see cref="MeshGraphic"/>: its own colour alone, or the mesh's colours alone.</summary>
public enum MeshGraphicColorMode { Color = 0, VertexColor = 1 }

/// <summary>Where the mesh lies in its rectangle; with none, the mesh's own origin lies on the middle.</summary>
public enum MeshGraphicAlignMode
{
    None = 0,
    UpperLeft = 1,
    UpperCenter = 2,
    UpperRight = 3,
    MiddleLeft = 4,
    MiddleCenter = 5,
    MiddleRight = 6,
    LowerLeft = 7,
    LowerCenter = 8,
    LowerRight = 9,
}

/// <summary>How the mesh is fitted to its rectangle; an axis that is not fitted is scaled by the pixels per unit.</summary>
public enum MeshGraphicScaleMode { None = 0, AspectFill = 1, AspectFit = 2, Fill = 3, FillHorizontal = 4, FillVertical = 5 }
