namespace VantoLayout;

/// <summary>The sizes of device that a <see cref="Scale"/> has factors for.</summary>
public enum ScaleDevice { Unknown = 0, Phone = 1, Tablet = 2 }
