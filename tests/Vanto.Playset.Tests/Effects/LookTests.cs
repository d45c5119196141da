/*
 * Checks components that change how an object looks: bending, colouring, springy scaling and a
 * fire made of several cooperating parts. Most tests call the update methods by hand instead of
 * stepping the host, so each expected number belongs to a known count of updates. Values meant for
 * a shader are read back from the renderer's property block through Shown.
 */
using VantoPlayset.Core;
using VantoPlayset.Effects.Bendy;
using VantoPlayset.Effects.Color;
using VantoPlayset.Effects.Fire;
using VantoPlayset.Effects.Scaling;
using VantoPlayset.Rigs;

namespace Tests.Effects;

public sealed class LookTests : GameTest
{
    [Fact]
    public void Bending_and_colouring_one_mesh_do_not_undo_each_other()
    {
        var mesh = Bendable();
        var colorer = mesh.Object.Author<MaterialColorer>();

        // Both components write to the same renderer's properties, so each write must keep the
        // other's value. The bend is checked after a colour write, and the colour after a second
        // bend.
        mesh.BendAmount = 5f;
        colorer.Color = Rgba.Black;
        Assert.Equal(5f, Shown(mesh.Renderer!).GetFloat(BendyMesh.BendPropertyID));
        mesh.BendAmount = 7f;
        Assert.Equal(Rgba.Black, Shown(mesh.Renderer!).GetColor(ShaderProperty.Color));
    }

    /// <summary>
    /// The stem leans by 20 degrees, so a point at height h moves to (-sin 20, cos 20) * h, or
    /// (-0.684, 1.88) for 2. The anchor there turns by nearly twice the lean, 39.2 degrees, times
    /// its tracking; at height 0 nothing moves or turns.
    /// </summary>
    [Theory]
    [InlineData(2f, 1f, 39.2f)]
    [InlineData(2f, 0.5f, 19.6f)]
    [InlineData(2f, 0f, 0f)]
    [InlineData(0f, 1f, 0f)]
    public void An_anchor_rides_on_a_part_that_its_spring_bends(float height, float tracking, float turn)
    {
        var mesh = Bendable();
        var dock = mesh.Object.Add<BendyDock>();
        var anchor = Make.Place("head", new(0f, height)).Author<BendyAnchor>(it => (it.m_Dock, it.m_RotationTracking) = (dock, tracking));
        var stem = Make.Place("stem");
        stem.Author<Rotatable>(it => it.m_LocalEndPoint = new(0f, 2f)).Degrees = 20f;
        stem.Author<RotationSpring>();

        // With the spring update disabled, the driver passes on the 20 degrees set above.
        stem.Author<BendyPartDriver>(it => (it.m_BendyMesh, it.m_BendyDock, it.IsSpringUpdateDisabled) = (mesh, dock, true)).UpdateDriver();

        Assert.True(Vector2.Distance(new Vector2(-0.342f, 0.94f) * height, anchor.Position) < 0.002f, $"{anchor.Position}");
        Assert.Equal(turn, anchor.Transform.Angle, 0.3f);
    }

    [Fact]
    public void A_scale_springs_to_its_target_and_says_when_it_is_there()
    {
        var scale = Make.Place("bud").Author<ScaleController>(it => (it.m_Response, it.m_Damping) = (0.1f, 0.2f));
        Vector2? reached = null;
        scale.OnTargetScaleReached += (_, size) => reached = size;
        scale.Target = new(2f);

        // Each update keeps 0.8 of the speed and adds 0.1 of the gap to 2. From 1, the first speed
        // is 0.1, giving 1.1; the next is 0.08 + 0.09 = 0.17, giving 1.27.
        scale.UpdateController();
        scale.UpdateController();
        Assert.Equal(1.27f, scale.Current.X, 1e-5f);
        Assert.Null(reached);

        for (var i = 0; i < 200; i++) scale.UpdateController();
        Assert.Equal(new Vector2(2f), reached);
    }

    [Fact]
    public void A_fire_springs_up_flickers_shrinks_under_hits_and_goes_out()
    {
        var fire = Make.Place("fire").Author<Fire>(it => (it.m_Stiffness, it.m_Damping) = (0.1f, 0.2f));
        var flame = Make.Place("flame", default, fire.Transform);
        var renderer = MeshRenderer.AddTo(flame, TriangleMesh.Quad(), new(Shader.Flame));
        flame.Author<Stretchable>();
        flame.Author<FireFlameDriver>();
        flame.Author<FireFlameWave>(it => (it.Phase, it.Velocity) = (-0.6f, -0.3f));
        flame.Author<FireSineCurve>(it => (it.m_Amplitude, it.m_Speed) = (0.2f, 0.25f));
        flame.Author<FireFlameStretch>();
        // The fire has to start from nothing for the spring values below to hold.
        fire.Transform.LocalScale = default;

        fire.IgniteFire();
        // The scale springs from 0 towards 1: 0.1, then 0.1 + 0.17 = 0.27. The flame's own stretch
        // is 1 plus the full amplitude of 0.2. The phase runs from -0.6 by -0.3 twice to -1.2 and
        // wraps to -0.2.
        Burn(2);
        Assert.Equal(0.27f, fire.Scale, 1e-5f);
        Assert.Equal(1.2f, flame.Transform.LocalScale.Y, 1e-5f);
        Assert.Equal(-0.2f, Shown(renderer).GetFloat(FireFlameWave.PhasePropertyID), 1e-5f);

        // A hit of 0.6 lowers the size the fire settles at from 1 to 0.4 without putting it out.
        fire.OnCollision(0.6f);
        Burn(200);
        Assert.Equal((0.4f, true), (MathF.Round(fire.Scale, 4), fire.Ignited));

        fire.ExtinguishFire();
        Burn(200);
        // Exact zeros, unlike the rounded 0.4 above: a fire that has gone out must come fully to
        // rest.
        Assert.Equal((0f, 0f, false), (fire.Scale, fire.Velocity, fire.Ignited));

        void Burn(int frames)
        {
            for (var i = 0; i < frames; i++) fire.UpdateFire();
        }
    }

    private static BendyMesh Bendable()
    {
        var renderer = MeshRenderer.AddTo(Make.Place("neck"), TriangleMesh.Quad(), new(Shader.Bend));
        return renderer.Object.Author<BendyMesh>(it => it.m_Renderer = renderer);
    }

    /// <summary>
    /// Reads into a fresh block, so the result holds what the drawable has now and nothing from an
    /// earlier call.
    /// </summary>
    private static PropertyBlock Shown(Drawable drawn)
    {
        var block = new PropertyBlock();
        drawn.GetProperties(block);
        return block;
    }
}
