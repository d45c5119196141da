namespace Engine;

/// <summary>How much room something asks for along one axis; a negative value says nothing.</summary>
/// <param name="Min">What it gets even if that overflows.</param>
/// <param name="Preferred">What it gets if there is enough for all.</param>
/// <param name="Flexible">Its weight when what is left after that is shared out.</param>
public readonly record struct LayoutWish(float Min = -1f, float Preferred = -1f, float Flexible = -1f)
{
    /// <summary>The wish that says nothing at all.</summary>
    public static LayoutWish None => new(-1f, -1f, -1f);

    /// <summary>The wish for one size and no other.</summary>
    public static LayoutWish Exactly(float size) => new(size, size, 0f);
}
