namespace Engine;

/// <summary>A box that turns and scales with its object.</summary>
public sealed class BlockShape : Collider3D
{
    /// <summary>The lengths of its sides in the object's space.</summary>
    [Authored] public Vector3 Size = Vector3.One;

    private protected override bool Meets(Vector3 start, Vector3 stretch)
    {
        var (enter, leave) = (0f, 1f);
        for (var axis = 0; axis < 3; axis++)
        {
            var half = MathF.Abs(Size[axis]) * 0.5f;
            if (stretch[axis] == 0f)
            {
                if (MathF.Abs(start[axis]) > half) return false;
                continue;
            }

            var (a, b) = ((-half - start[axis]) / stretch[axis], (half - start[axis]) / stretch[axis]);
            (enter, leave) = (MathF.Max(enter, MathF.Min(a, b)), MathF.Min(leave, MathF.Max(a, b)));
        }

        return enter <= leave;
    }
}

/// <summary>A ball that scales with its object.</summary>
public sealed class BallShape : Collider3D
{
    /// <summary>The radius in the object's space.</summary>
    [Authored] public float Radius = 0.5f;

    private protected override bool Meets(Vector3 start, Vector3 stretch)
    {
        var share = stretch == default ? 0f : Maths.Clamp01(-Vector3.Dot(start, stretch) / stretch.LengthSquared());
        return (start + stretch * share).LengthSquared() <= Radius * Radius;
    }
}
