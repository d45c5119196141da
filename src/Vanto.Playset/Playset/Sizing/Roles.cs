namespace VantoPlayset.Core;

/// <summary>Something that stands for a stretching part.</summary>
public interface IStretchable
{
    /// <summary>The stretching part.</summary>
    Stretchable? Stretchable { get; }
}

/// <summary>Something that stands for a swelling part.</summary>
public interface IScaleable
{
    /// <summary>The swelling part.</summary>
    Scaleable? Scaleable { get; }
}

/// <summary>Hands a stretch spring to components that are driven by signals.</summary>
public interface IStretchSpringProvider
{
    /// <summary>The spring.</summary>
    StretchSpring? Value { get; }
}

/// <summary>Asks anything for its stretching part.</summary>
public static class StretchableUtil
{
    /// <summary>The item's stretchable, or null if it has none.</summary>
    public static Stretchable? GetStretchable(object? item) => (item as IStretchable)?.Stretchable.OrNull();
}

/// <summary>Asks anything for its swelling part.</summary>
public static class ScaleableUtil
{
    /// <summary>The item's scaleable, or null if it has none.</summary>
    public static Scaleable? GetScaleable(object? item) => (item as IScaleable)?.Scaleable.OrNull();
}
