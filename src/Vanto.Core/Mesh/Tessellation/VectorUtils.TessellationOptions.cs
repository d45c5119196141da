namespace VantoVectorGraphics;

public static partial class VectorUtils
{
    /// <summary>How closely triangles follow curves; the step distance and the sampling step must be set.</summary>
    public struct TessellationOptions
    {
        /// <summary>The longest way along a path between two of its points.</summary>
        public float StepDistance { get; set; }

        /// <summary>How far a chord may stray from its curve; <see cref="float.MaxValue"/> for any distance.</summary>
        public float MaxCordDeviation
        {
            readonly get;
            set
            {
                field = MathF.Max(value, 0f);
                MaxCordDeviationSquared = MathF.Min(field * field, float.MaxValue);
            }
        }

        /// <summary>The square of <see cref="MaxCordDeviation"/>.</summary>
        public float MaxCordDeviationSquared { get; private set; }

        /// <summary>How far a path may turn between two of its points, in radians up to a quarter turn.</summary>
        public float MaxTanAngleDeviation
        {
            readonly get;
            set
            {
                field = Maths.Clamp(value, Epsilon, QuarterTurn);
                MaxTanAngleDeviationCosine = MathF.Cos(field);
            }
        }

        /// <summary>The cosine of <see cref="MaxTanAngleDeviation"/>.</summary>
        public float MaxTanAngleDeviationCosine { get; private set; }

        /// <summary>The share of a curve between two looks at it.</summary>
        public float SamplingStepSize { readonly get; set => field = Maths.Clamp(value, Epsilon, 1f); }
    }
}
