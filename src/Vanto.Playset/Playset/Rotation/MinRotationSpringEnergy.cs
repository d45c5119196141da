namespace VantoPlayset.Core;

/// <summary>Keeps a rotation spring swinging for ever.</summary>
public sealed class MinRotationSpringEnergy : MinSpringEnergy<RotationSpring>
{
    /// <summary>Gives the spring the energy that it lacks.</summary>
    public void AddMinEnergy()
    {
        if (Spring?.Rotatable is { Length: > 0f } body) body.ApplyTorque(MissingSpeed / body.Length);
    }

    protected override void OnEnabled()
    {
        AddMinEnergy();
        Spring?.Rotatable?.OnDidRotate += OnRotate;
    }

    protected override void OnDisabled() => m_Spring?.m_Rotatable?.OnDidRotate -= OnRotate;

    private protected override float? Measure()
    {
        if (Spring is not { Rotatable: { } body } spring) return null;
        var arc = RotationSpring.CalculateDisplacement(body.Degrees, spring.RestAngle, body.Length);
        return RotationSpring.CalculateEnergy(arc, body.LinearVelocity, spring.Stiffness);
    }

    private void OnRotate(Rotatable body) => Spring?.Damping = DueDamping;
}
