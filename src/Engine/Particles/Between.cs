namespace Engine;

/// <summary>A number that is picked anew for each use, from between two ends.</summary>
public readonly record struct Between(float Min, float Max)
{
    /// <summary>A number that is always the same.</summary>
    public static implicit operator Between(float value) => new(value, value);

    /// <summary>Throws the dice.</summary>
    public float Pick() => Min == Max ? Min : Dice.Range(Min, Max);
}
