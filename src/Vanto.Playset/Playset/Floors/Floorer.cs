using VantoPlayset.Audio;

namespace VantoPlayset.Flooring;

/// <summary>Lands the things that a driver moves on one floor, with a sound for landing and one for having left again.</summary>
public sealed class Floorer : Component
{
    [Authored] internal SceneObject? m_AttachAudio;
    [Authored] internal SceneObject? m_DetachAudio;
    [Authored] internal Component? m_Floor;

    private readonly HashSet<IFloorable> m_FlooredItems = [];

    /// <summary>The items that have landed through this floorer and have not been seen off the floor since.</summary>
    public IReadOnlySet<IFloorable> FlooredItems => m_FlooredItems;

    /// <summary>The floor for an item, which is the same for all.</summary>
    public IFloor? GetFloor(IFloorable? item) => m_Floor.As<IFloor>();

    /// <summary>Lands an item whose foot has just crossed the floor.</summary>
    public void ApplyFloorer(IFloorable? item)
    {
        if (item?.Floorable.OrNull() is not { CurrentFloor: null } floorable) return;
        floorable.ApplyFloor(GetFloor(item));
        if (floorable.CurrentFloor is not null)
        {
            m_FlooredItems.Add(item);
            AudioUtil.PlayAudio(m_AttachAudio);
        }
        else if (m_FlooredItems.Remove(item))
        {
            AudioUtil.PlayAudio(m_DetachAudio);
        }
    }
}
