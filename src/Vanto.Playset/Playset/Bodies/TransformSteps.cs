using VantoSignalFlow;

namespace VantoPlayset.Core;

/// <summary>One link in a chain of signals that holds the place of one object against that of another.</summary>
public abstract class TransformStep : SignalRelay
{
    [Authored] internal Component? m_TransformProvider;
    [Authored] internal Component? m_ReferenceTransformProvider;

    /// <summary>The provided place, which need not be the link's own.</summary>
    public new Transform? Transform => m_TransformProvider.As<ITransformProvider>()?.Value.OrNull();

    /// <summary>The place that it is held against.</summary>
    public Transform? ReferenceTransform => m_ReferenceTransformProvider.As<ITransformProvider>()?.Value.OrNull();
}

/// <summary>Passes a signal on only while one object is on a given side of another.</summary>
public sealed class TransformPositionComparer : TransformStep, IBoolProvider
{
    [Authored] internal Axes m_Axis;
    [Authored] internal Comparisons m_Comparison;

    /// <summary>The axes of the scene.</summary>
    public enum Axes { X = 0, Y = 1 }

    /// <summary>The two sides; level with the reference is on neither.</summary>
    public enum Comparisons { LessThan = 0, GreaterThan = 1 }

    /// <summary>The axis along which the two are compared.</summary>
    public Axes Axis => m_Axis;

    /// <summary>The side that is asked for.</summary>
    public Comparisons Comparison => m_Comparison;

    /// <summary>Whether both objects exist and the first is on that side.</summary>
    public bool BoolValue
    {
        get
        {
            if (Transform is not { } place || ReferenceTransform is not { } reference) return false;
            var lead = m_Axis == Axes.X ? place.XY.X - reference.XY.X : place.XY.Y - reference.XY.Y;
            return m_Comparison == Comparisons.LessThan ? lead < 0f : lead > 0f;
        }
    }

    bool IBoolProvider.Value => BoolValue;

    protected override void OnSignal()
    {
        if (BoolValue) RaiseSignal();
    }
}

/// <summary>On a signal, gives one object the position, own turn and own scale of another, and passes the signal on.</summary>
public sealed class TransformStateMatcher : TransformStep
{
    protected override void OnSignal()
    {
        if (Transform is not { } place || ReferenceTransform is not { } reference) return;
        place.XY = reference.XY;
        place.LocalRotation = reference.LocalRotation;
        place.LocalScale = reference.LocalScale;
        RaiseSignal();
    }
}
