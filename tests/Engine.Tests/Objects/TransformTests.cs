/*
 * Checks the arithmetic of nested transforms: conversion between local and scene space, moving to
 * another parent with the scene pose kept, and the limits at zero scale, half turns and cycles.
 * Placed builds a node with a given local pose, and Near compares vectors by distance, since
 * rotations leave rounding errors.
 */
namespace Tests.Objects;

public sealed class TransformTests : GameTest
{
    [Fact]
    public void Points_vectors_and_directions_go_through_the_whole_chain()
    {
        var parent = Placed(null, new(10, 0, 1), 90, new(2, 3, 1));
        var child = Placed(parent, new(1, 0, 1), 0, Vector3.One);

        // The point (1, 1, 0) is (2, 1, 1) in the parent, (4, 3, 1) after its scale, (-3, 4, 1)
        // after the quarter turn and (7, 4, 2) after its position. A vector leaves out the
        // positions, and a direction the scales as well.
        Near(new(7, 4, 2), child.PointToScene(new(1, 1, 0)));
        Near(new(1, 1, 0), child.PointToLocal(new(7, 4, 2)));
        Near(new(-3, 2, 0), child.VectorToScene(new(1, 1, 0)));
        Near(new(-1, 1, 0), child.DirectionToScene(new(1, 1, 0)));

        parent.LocalAngle = 0;
        Near(new(12, 0, 2), child.Position);
        Near(default, child.PointToLocal(new(12, 0, 2)));
    }

    [Fact]
    public void A_mirrored_toy_keeps_its_scene_pose_through_thousands_of_moves()
    {
        Transform[] parents = [Placed(null, new(5, 1, 2), 40, new(0.5f, 0.5f, 1)), Placed(null, new(-3, 0, 0), -75, new(1.1f, 2f, 1))];
        var toy = Placed(null, new(3, 2, 1), 30, new(-1, 1, 1));

        // Each move recomputes the local pose from the scene pose, so errors could add up over the
        // 2000 rounds; the tolerances below are wider for that reason.
        for (var i = 0; i < 2000; i++) toy.SetParent(parents[i % 2]);

        Near(new(3, 2, 1), toy.Position, 0.01f);
        Near(new(-1, 1, 1), toy.SceneScale, 0.001f);
        Assert.Equal(30f, toy.Angle, 0.05f);
    }

    [Fact]
    public void An_axis_at_scale_zero_converts_to_zero_and_spares_the_others()
    {
        var flat = Placed(null, new(1, 1, 0), 0, new(0, 2, 1));
        var toy = Placed(flat, default, 0, new(3, 3, 1));

        // Less the position this is (4, 4, 4); y is halved, and x, which cannot be divided by 0,
        // becomes 0.
        Near(new(0, 2, 4), flat.PointToLocal(new(5, 5, 4)));
        toy.SetParent(null);
        // Y takes over the parent's factor, 3 * 2 = 6, while x keeps its local 3 instead of
        // collapsing to 0.
        Near(new(3, 6, 1), toy.LocalScale);
    }

    [Fact]
    public void Writing_the_depth_angle_keeps_a_half_turn_about_the_vertical()
    {
        var hand = Placed(null, default, 0, Vector3.One);
        hand.LocalRotation = Turns.FromEuler(new(0, 180, 20));

        hand.LocalAngle = 270;

        // The angle reads back as -90, the same turn as 270. The z axis still points backwards, so
        // the half turn about y has survived the write.
        Assert.Equal(-90f, hand.LocalAngle, 0.01f);
        Near(-Vector3.UnitZ, hand.DirectionToScene(Vector3.UnitZ));
    }

    [Fact]
    public void An_object_cannot_be_put_inside_itself()
    {
        var parent = Placed(null, default, 0, Vector3.One);
        var child = Placed(parent, default, 0, Vector3.One);

        Assert.Throws<InvalidOperationException>(() => parent.SetParent(child));
        Assert.Same(parent, child.Root);
    }

    private static Transform Placed(Transform? parent, Vector3 position, float angle, Vector3 scale)
    {
        var place = new SceneObject("place", parent).Transform;
        place.SetLocalPose(position, Turns.AboutZ(angle), scale);
        return place;
    }

    /// <summary>
    /// A NaN in either vector fails too, as no comparison with it is true.
    /// </summary>
    private static void Near(Vector3 expected, Vector3 actual, float tolerance = 1e-4f) =>
        Assert.True(Vector3.Distance(expected, actual) <= tolerance, $"Expected {expected}, got {actual}.");
}
