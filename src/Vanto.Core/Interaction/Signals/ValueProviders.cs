namespace VantoSignalFlow;

/// <summary>Offers a flag on demand.</summary>
public interface IBoolProvider
{
    /// <summary>The flag as it is now.</summary>
    bool Value { get; }
}

/// <summary>Offers a whole number on demand.</summary>
public interface IIntProvider
{
    /// <summary>The number as it is now.</summary>
    int Value { get; }
}

/// <summary>Offers a number on demand.</summary>
public interface IFloatProvider
{
    /// <summary>The number as it is now.</summary>
    float Value { get; }
}

/// <summary>Offers a vector on demand.</summary>
public interface IVectorProvider
{
    /// <summary>The vector as it is now.</summary>
    Vector3 Value { get; }
}

/// <summary>Offers the place of an object on demand.</summary>
public interface ITransformProvider
{
    /// <summary>The place, if there is one.</summary>
    Transform? Value { get; }
}

/// <summary>Offers a flat collider on demand.</summary>
public interface ICollider2DProvider
{
    /// <summary>The collider, if there is one.</summary>
    Collider2D? Value { get; }
}

/// <summary>Offers a number of things on demand.</summary>
public interface IEnumerableObjectsProvider
{
    /// <summary>The things as they are now.</summary>
    IEnumerable<object> Value { get; }
}

/// <summary>Does something to whatever it is handed.</summary>
public interface IUnaryOperation
{
    /// <summary>Does it.</summary>
    void ApplyOperation(object? operand);
}

/// <summary>A number that depends on a parameter.</summary>
public interface IParametricFloat
{
    /// <summary>The number at a value of the parameter.</summary>
    float Evaluate(float t);
}

/// <summary>A vector that depends on a parameter.</summary>
public interface IParametricVector3
{
    /// <summary>The vector at a value of the parameter.</summary>
    Vector3 Evaluate(float t);
}
