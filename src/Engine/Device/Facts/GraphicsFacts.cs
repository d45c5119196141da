namespace Engine;

/// <summary>What the game draws with. Headless, it is the same made-up card on every machine.</summary>
/// <remarks>Every card that can run the game has texture arrays, solid textures and instancing. None tells its ids or memory.</remarks>
public sealed record GraphicsFacts
{
    private static readonly PerRun<GraphicsFacts> s_Current = new(() => Host.IsSandboxed ? new() : OfThisMachine());

    /// <summary>The facts of the present run, for the main thread.</summary>
    public static ref GraphicsFacts Current => ref s_Current.Value;

    /// <summary>The card, as its driver calls it.</summary>
    public string Name { get; init; } = "Headless";

    /// <summary>The maker of the driver.</summary>
    public string Vendor { get; init; } = "None";

    /// <summary>The graphics interface.</summary>
    public string Interface { get; init; } = "None";

    /// <summary>The version of interface and driver, in the driver's words.</summary>
    public string Version { get; init; } = "0";

    /// <summary>The version of the interface as a number: 33 for 3.3.</summary>
    public int ShaderLevel { get; init; }

    /// <summary>How many pictures one draw could paint into.</summary>
    public int TargetCount { get; init; }

    /// <summary>Whether the card runs shaders that only compute.</summary>
    public bool HasComputeShaders { get; init; }

    /// <summary>Whether the card holds textures of which parts are missing.</summary>
    public bool HasSparseTextures { get; init; }

    private static GraphicsFacts OfThisMachine()
    {
        using var lease = GraphicsWindow.Use();
        return lease.Device.Describe();
    }
}
