namespace VantoApp;

/// <summary>Owns an object's base position and scale, so that the effects on the object do not fight over its transform.</summary>
public sealed class TransformController : Component
{
    [Authored] internal Vector3 m_LocalPosition;
    [Authored] internal Vector3 m_LocalScale = Vector3.One;

    private HashSet<ITransformEffect>? m_Effects;

    /// <summary>The position without effects.</summary>
    public Vector3 LocalPosition { get => m_LocalPosition; set => SetLocalPosition(value); }

    /// <summary>The scale without effects.</summary>
    public Vector3 LocalScale { get => m_LocalScale; set => SetLocalScale(value); }

    /// <summary>The effects on the object, as they were when first asked for or last refreshed.</summary>
    public HashSet<ITransformEffect> Effects => m_Effects ??= [.. Object.GetAll<ITransformEffect>()];

    /// <summary>Takes another base position, and applies the effects if it is a new one.</summary>
    public void SetLocalPosition(Vector3 value) => Change(ref m_LocalPosition, value);

    /// <summary>Takes another base scale, and applies the effects if it is a new one.</summary>
    public void SetLocalScale(Vector3 value) => Change(ref m_LocalScale, value);

    /// <summary>Finds the effects anew, after some were added or removed.</summary>
    public void RefreshEffects() => m_Effects = [.. Object.GetAll<ITransformEffect>()];

    /// <summary>Sets the transform from the base and all effects.</summary>
    public void ApplyEffects()
    {
        var (position, scale) = (m_LocalPosition, m_LocalScale);
        foreach (var effect in Effects)
        {
            position += effect.LocalPositionOffset;
            scale *= effect.LocalScaleFactor;
        }

        (Transform.LocalPosition, Transform.LocalScale) = (position, scale);
    }

    private void Change(ref Vector3 slot, Vector3 value)
    {
        if (slot.IsNear(value)) return;
        slot = value;
        ApplyEffects();
    }
}
