/*
 * Draws the live particles as tinted meshes and measures the box around them, both by the same
 * size and mesh helpers. Particles are kept in the space of Frame, so both results pass through
 * ToScene. Without a recipe nothing is drawn and the box shrinks to a point at the object.
 */
namespace Engine;

public sealed partial class ParticleEmitter
{
    private static readonly TriangleMesh s_Square = TriangleMesh.Quad();

    public override Box3 Bounds
    {
        get
        {
            if (Count == 0 || Recipe is not { } recipe) return new(Transform.Position, default);
            var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
            foreach (ref readonly var particle in Particles)
            {
                // A circle of the mesh's radius holds it at any angle: radius 0.5 at size 2
                // reaches 1 in x and y. A negative size would turn the box inside out, hence the
                // absolute value.
                var reach = new Vector3(new(MeshOf(recipe, particle).Radius * MathF.Abs(SizeOf(recipe, particle))), 0f);
                (min, max) = (Vector3.Min(min, particle.Position - reach), Vector3.Max(max, particle.Position + reach));
            }

            var box = Box3.FromMinMax(min, max).Placed(ToScene);
            return new(box.Center.WithZ(Transform.Position.Z), box.Size.WithZ(0f));
        }
    }

    private Affine ToScene => Frame?.LocalToScene ?? Affine.Identity;

    internal override bool TryGetReach(out Box3 reach) => base.TryGetReach(out reach) && Count > 0;

    protected override void OnDraw()
    {
        if (Recipe is not { } recipe) return;
        var toScene = ToScene;
        foreach (ref readonly var particle in Particles)
        {
            var angle = particle.Angle + (recipe.FacesMotion ? Vectors.SignedAngle(Vector2.UnitY, particle.Velocity) : 0f);
            var placement = Affine.From(particle.Position, Turns.AboutZ(angle), new(SizeOf(recipe, particle)));
            var tint = particle.Color * (recipe.ColorOverLife?.Evaluate(ShareLived(particle)) ?? Rgba.White);
            Painter.Draw(MeshOf(recipe, particle), toScene * placement, SharedMaterial, Properties, tint: tint);
        }
    }

    private static float ShareLived(in Particle particle) => Maths.InverseLerp(0f, particle.Lifetime, particle.Age);

    private static float SizeOf(ParticleRecipe recipe, in Particle particle) =>
        particle.Size * (recipe.SizeOverLife?.Evaluate(ShareLived(particle)) ?? 1f);

    /// <summary>
    /// As unsigned, a negative index turns huge, so one comparison rejects both ends; a null entry
    /// also falls back to the square.
    /// </summary>
    private static TriangleMesh MeshOf(ParticleRecipe recipe, in Particle particle) =>
        (uint)particle.MeshIndex < (uint)recipe.Meshes.Length ? recipe.Meshes[particle.MeshIndex] ?? s_Square : s_Square;
}
