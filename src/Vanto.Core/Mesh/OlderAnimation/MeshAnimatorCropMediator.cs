namespace VantoEngine;

/// <summary>Carries the crop box of an older animator's animation into the scene, again only when one of them has changed.</summary>
public class MeshAnimatorCropMediator(MeshAnimator animator)
{
    /// <summary>The animation's box that was last used.</summary>
    public Box3 AnimationCrop { get; protected set; }

    /// <summary>Whose box it is.</summary>
    public MeshAnimator Animator { get; protected set; } = animator;

    /// <summary>The last result.</summary>
    public Box3 AnimatorCrop { get; protected set; }

    /// <summary>The placement that was last used.</summary>
    public Affine AnimatorMatrix { get; protected set; }

    /// <summary>The animator's place.</summary>
    public Transform Transform { get; protected set; } = animator.Transform;

    /// <summary>The animator's animation, while both exist.</summary>
    public MeshAnimationAsset? Animation => Animator.OrNull()?.Animation;

    /// <summary>Whether the last result still holds.</summary>
    public bool IsValid => Animation is { Crop: var crop }
        && crop.Center.IsNear(AnimationCrop.Center) && crop.Extents.IsNear(AnimationCrop.Extents)
        && IsNear(Transform.LocalToScene, AnimatorMatrix);

    /// <summary>Forgets the last result, and returns the empty box that replaces it.</summary>
    public Box3 Invalidate()
    {
        (AnimationCrop, AnimatorMatrix) = (default, Affine.Identity);
        return AnimatorCrop = default;
    }

    /// <summary>The flat box in the scene, at the animator's depth; empty without an animation.</summary>
    public Box3 Refresh()
    {
        if (IsValid) return AnimatorCrop;
        if (Animation is not { Crop: var crop }) return Invalidate();

        (AnimationCrop, AnimatorMatrix) = (crop, Transform.LocalToScene);
        var placed = Flat(crop, 0f).Placed(AnimatorMatrix);
        return AnimatorCrop = Flat(placed, Transform.Position.Z);
    }

    private static Box3 Flat(Box3 box, float z) => new(box.Center.WithZ(z), box.Size.WithZ(0f));

    private static bool IsNear(in Affine a, in Affine b) =>
        a.X.IsNear(b.X) && a.Y.IsNear(b.Y) && a.Z.IsNear(b.Z) && a.Origin.IsNear(b.Origin);
}
