namespace VantoUI;

/// <summary>Whether a shape is filled.</summary>
public enum FillType { None = 0, Fill = 1 }

/// <summary>On which side of a shape's edge its outline lies.</summary>
public enum OutlineType { None = 0, Outer = 1, Inner = 2 }

/// <summary>The edges of a rectangle.</summary>
public enum EdgeType { Top = 0, Left = 1, Bottom = 2, Right = 3 }
