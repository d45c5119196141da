namespace VantoMesh;

/// <summary>Which way a <see cref="MeshAnimator"/> steps.</summary>
public enum MeshAnimatorDirection { Forward = 0, Reverse = 1 }

/// <summary>What an animator counts for each drawn frame: the game time that passed, or one period of the target frame rate.</summary>
public enum MeshAnimatorFramerate { Variable = 0, Fixed = 1 }

/// <summary>Whether an animator's layers are drawn in the scene or on a canvas; by itself it goes by where its object lies.</summary>
public enum MeshAnimatorRenderMode { Auto = 0, Default = 1, Canvas = 2 }
