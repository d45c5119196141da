namespace VantoLayout;

/// <summary>What an author started a <see cref="Scale"/> from; the game does not read it.</summary>
public enum ScalePreset { None = 0, Phone = 1, Tablet = 2, Custom = 3 }
