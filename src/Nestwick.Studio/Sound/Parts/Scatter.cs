namespace Nestwick.Studio.Synthesis;

/// <summary>Many small parts thrown over a stretch of time: drops, crumbs, crackles.</summary>
/// <param name="Make">Gives one part; it may use the random source to make each a little different.</param>
/// <param name="Density">Where they fall more thickly, 0 to 1 over the stretch; evenly if left out.</param>
/// <param name="Width">How far they spread to the sides, 0 to 1.</param>
internal sealed record Scatter(int Count, double Seconds, Func<Random, Part> Make, Curve? Density = null, double Width = 0) : Part
{
    protected override void Play(Stage stage, Random random)
    {
        for (var i = 0; i < Count;)
        {
            var t = random.NextDouble() * Seconds;
            if (Density != null && random.NextDouble() > Density.At(t)) continue;
            Make(random).At(t).Gain(random.Between(0.3, 1)).Pan(random.Between(-Width, Width)).AddTo(stage, random);
            i++;
        }
    }
}
