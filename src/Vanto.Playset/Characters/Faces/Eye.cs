namespace VantoPlayset.Rigs;

/// <summary>Moves a pupil inside the white of an eye.</summary>
public sealed class Eye : Component
{
    [Authored] internal FacePart? m_Shape;
    [Authored] internal FacePart? m_Pupil;
    [Authored] internal float m_PupilResponse;

    /// <summary>The white.</summary>
    public FacePart? Shape => m_Shape.OrNull();

    /// <summary>The pupil.</summary>
    public FacePart? Pupil => m_Pupil.OrNull();

    /// <summary>The share of its way that the pupil covers at each step.</summary>
    public float PupilResponse => m_PupilResponse;

    /// <summary>Gives the white another mesh.</summary>
    public void SetShapeMesh(TriangleMesh? mesh) => Shape?.Mesh = mesh;

    /// <summary>Moves the pupil one step towards a direction of the scene, whose length up to 1 says how far to look.</summary>
    public void ApplyLookVector(Vector2 lookVector)
    {
        if (Shape is not { } shape || Pupil is not { } pupil) return;

        // A pupil that has arrived is left alone, so that its pose need not be worked out again.
        var gap = TargetOf(shape.MeshBounds, pupil, lookVector) - pupil.LocalPosition;
        if (!gap.IsNearZero()) pupil.LocalPosition += m_PupilResponse * gap;
    }

    protected override void OnAuthored() => m_PupilResponse = 0.3f;

    private static Vector2 TargetOf(Box3 shape, FacePart pupil, Vector2 look)
    {
        if (look != Vector2.Zero && pupil.Transform.Parent is { } frame)
            look = Vector2.Transform(look, Quaternion.Conjugate(frame.Rotation));

        // The pupil's width counts upwards as well.
        var radius = pupil.MeshBounds.Extents.X;
        return shape.Center.XY() + look * new Vector2(shape.Extents.X - radius, MathF.Max(0f, shape.Extents.Y - radius));
    }
}
