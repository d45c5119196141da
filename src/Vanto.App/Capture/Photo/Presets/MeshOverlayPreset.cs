namespace VantoPhoto.Presets;

/// <summary>Draws a mesh, such as a frame, over a photo.</summary>
/// <param name="resolution">The size to start with.</param>
public sealed class MeshOverlayPreset(PhotoPresetResolution resolution = PhotoPresetResolution.High) : PhotoPreset(resolution), IPhotoPreset
{
    /// <summary>What is drawn, around its origin.</summary>
    public TriangleMesh? Mesh { get; set; }

    /// <summary>What it is drawn with.</summary>
    public Material? Material { get; set; }

    /// <summary>Where it lies.</summary>
    public CanvasAlignment MeshAlignment { get; set; } = CanvasAlignment.MiddleCenter;

    /// <summary>Its width, as a share of the uncropped photo's.</summary>
    public float MeshScale { get; set; } = 1f;

    /// <summary>Its distance from the edges, as a share of the photo's width.</summary>
    public float Padding { get; set; } = 0.05f;

    /// <summary>Whether the photo's size reads as that of the drawn mesh.</summary>
    public bool CropToMesh { get; set; }

    /// <summary>The scale at which the mesh would be as wide as the uncropped photo.</summary>
    public float MeshSizeToPhotoRatio => MeshSize.X > 0f ? base.PhotoWidth / MeshSize.X : 0f;

    // Not by way of the ratio, whose rounding would cost a pixel.
    public override int PhotoWidth => IsCropped ? (int)(base.PhotoWidth * MeshScale) : base.PhotoWidth;

    public override int PhotoHeight => IsCropped ? (int)(MeshSize.Y / MeshSize.X * base.PhotoWidth * MeshScale) : base.PhotoHeight;

    private Vector2 MeshSize => Mesh.OrNull()?.Bounds.Size.XY() ?? default;

    private bool IsCropped => CropToMesh && MeshSize.X > 0f;

    /// <summary>The pixel for the middle of a mesh that takes a share of the width.</summary>
    public Vector3 GetMeshPosition(float scale) => Place(MeshAlignment, MeshSize * MeshSizeToPhotoRatio * scale, new(Padding * PhotoWidth));

    private protected override void DrawOver(RenderTarget photo, Transform camera)
    {
        if (!Mesh.IsAlive() || !Material.IsAlive()) Log.Error("Mesh or material hasn't been set.");
        else Stamp(photo, Mesh, Material, GetMeshPosition(MeshScale), MeshScale * MeshSizeToPhotoRatio);
    }
}
