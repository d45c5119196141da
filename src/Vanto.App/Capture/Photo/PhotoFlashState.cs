namespace VantoPhoto;

/// <summary>How far a <see cref="PhotoFlash"/> has come. None is ever black.</summary>
public enum PhotoFlashState { Unknown = 0, Black = 1, White = 2, Fade = 3, Complete = 4 }
