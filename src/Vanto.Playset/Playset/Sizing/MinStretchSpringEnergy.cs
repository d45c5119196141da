namespace VantoPlayset.Core;

/// <summary>Keeps a stretch spring bouncing for ever.</summary>
public sealed class MinStretchSpringEnergy : MinSpringEnergy<StretchSpring>
{
    /// <summary>Pushes straight down with the energy that the spring lacks; one that lies on its side feels nothing.</summary>
    public void AddMinEnergy() => Spring?.Stretchable?.ApplyForce(new(0f, -MissingSpeed));

    protected override void OnEnabled()
    {
        AddMinEnergy();
        Spring?.Stretchable?.OnDidStretch += OnStretch;
    }

    protected override void OnDisabled() => m_Spring?.m_Stretchable?.OnDidStretch -= OnStretch;

    private protected override float? Measure() => Spring is { Stretchable: { } body } spring
        ? SizeSpring.CalculateEnergy(body.StretchDistance - spring.RestOffset, body.DistanceVelocity, spring.Stiffness)
        : null;

    private void OnStretch(Stretchable body) => Spring?.Damping = DueDamping;
}
