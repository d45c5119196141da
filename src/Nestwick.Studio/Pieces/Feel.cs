namespace Nestwick.Studio;

/// <summary>The numbers that make pieces lively.</summary>
internal static class Feel
{
    /// <summary>By which share of its height a piece is drawn out while a finger holds it.</summary>
    public const float HeldStretch = 0.05f;

    /// <summary>The hardest push that a piece gives to the one it is put on.</summary>
    public const float Nudge = 0.15f;

    /// <summary>How hard a piece is squashed as it snaps into a place.</summary>
    public const float SnapPush = 0.7f;

    /// <summary>A thing that carries nothing leans far.</summary>
    public static Springiness Lean { get; } = new(Period: 30f, Damping: 0.14f, Response: 0.6f, Limit: 18f);

    /// <summary>In a tower the angles add up, and each swing drives the next one above.</summary>
    public static Springiness CarrierLean { get; } = new(Period: 24f, Damping: 0.22f, Response: 0.16f, Limit: 4f);

    /// <summary>A character leans little, being tall; the limbs do the rest.</summary>
    public static Springiness CastLean { get; } = new(Period: 28f, Damping: 0.18f, Response: 0.12f, Limit: 5f);

    /// <summary>A tail that is a character's special swings twice as far as others.</summary>
    public static Springiness ShowyTail { get; } = new(Period: 30f, Damping: 0.09f, Response: 1.1f, Limit: 30f);

    /// <summary>How a part of a character dangles, if it does.</summary>
    public static Springiness? DangleOf(string part) => part.Split('-')[0] switch
    {
        "arm" => new(Period: 36f, Damping: 0.12f, Response: 0.9f, Limit: 35f),
        "forearm" => new(Period: 28f, Damping: 0.14f, Response: 0.7f, Limit: 22f),
        "leg" or "midleg" or "shin" => new(Period: 30f, Damping: 0.14f, Response: 0.8f, Limit: 22f),
        "tail" or "wings" => new(Period: 34f, Damping: 0.1f, Response: 0.5f, Limit: 14f),
        "ear" => new(Period: 20f, Damping: 0.14f, Response: 0.6f, Limit: 14f),
        "head" => new(Period: 26f, Damping: 0.18f, Response: 0.12f, Limit: 4f),
        _ => null,
    };

    /// <summary>How a piece squashes as it lands.</summary>
    public static Springiness SquashOf(PieceKind kind) => kind.Material switch
    {
        _ when kind.IsCast => new(Period: 18f, Damping: 0.22f, Response: 0.2f, Limit: 0.14f),
        "Rubber" => new(Period: 14f, Damping: 0.16f, Response: 0.5f, Limit: 0.34f),
        "Cloth" or "FoodSoft" => new(Period: 19f, Damping: 0.24f, Response: 0.4f, Limit: 0.36f),
        _ => new(Period: 13f, Damping: 0.3f, Response: 0.3f, Limit: 0.4f),
    };
}
