namespace VantoPlayset.Walking;

/// <summary>A pose that repeats with every step.</summary>
public interface ICycle
{
    /// <summary>How far through a step it is, from 0 to 1; writing it poses the part.</summary>
    float Phase { get; set; }
}

/// <summary>A motion that can be faded in and out.</summary>
public interface IBlend
{
    /// <summary>How much of the motion shows, from 0 to 1.</summary>
    float Blend { get; set; }
}
