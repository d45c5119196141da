using VantoSignalFlow;

namespace VantoPlayset.Spots;

/// <summary>Operates on the operands in whose collider it stands.</summary>
public sealed class ContactOperator : OperationHolder
{
    /// <summary>Further rules for a contact, asked in their order up to the first that says no.</summary>
    public List<Predicate<ICollider2DProvider>> CollisionValidation { get; set; } = [];

    /// <summary>Switches a collider, if there is one.</summary>
    public static void SetColliderEnabled(Collider2D? collider, bool isEnabled) => collider.OrNull()?.Enabled = isEnabled;

    public override void Operate(object? operand)
    {
        if (DetectCollision(operand)) ApplyOperation(Operation, operand);
    }

    /// <summary>Whether there is a valid contact with an operand. Its collider is on only during the test.</summary>
    public bool DetectCollision(object? operand)
    {
        if (operand is not ICollider2DProvider provider || !IsActiveAndEnabled) return false;
        var collider = provider.Value.OrNull();
        SetColliderEnabled(collider, true);
        var isInContact = collider is not null && collider.Contains(Transform.XY) && IsValidCollision(provider);
        SetColliderEnabled(collider, false);
        return isInContact;
    }

    /// <summary>Whether all further rules let a contact count.</summary>
    public bool IsValidCollision(ICollider2DProvider operand)
    {
        for (var i = 0; i < CollisionValidation.Count; i++)
        {
            if (!CollisionValidation[i](operand)) return false;
        }

        return true;
    }
}
