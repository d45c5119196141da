using VantoPlayset.Looking;

namespace VantoPlayset.Rigs.Behaviours;

/// <summary>A behaviour that keeps what it is to look at.</summary>
public abstract class TargetedBehaviour : RigBehaviour, ILookBehaviour
{
    [Authored] internal Component? m_Target;

    public ILookTarget? Target
    {
        get => m_Target.As<ILookTarget>();
        set
        {
            m_Target = value as Component;
            OnTargetSet();
        }
    }

    private protected virtual void OnTargetSet() { }
}
